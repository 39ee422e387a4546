import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { opener } from '@/platform/opener';
import type { Hints } from '@/records';
import { AUTH_ACTIONS, LOCATION_ACTIONS } from '@/store/actionTypes';
import { FEIRA, signedInStore } from '@/store/testing/signedInStore';
import { inApp } from '@/testing/inApp';
import { sharedMarketplace } from '@/testing/marketplace';
import { LotteryFloatBanner } from './LotteryFloatBanner';

const sandbox = sharedMarketplace();
beforeEach(() => {
  const data = { image: { publicId: 'lottery', version: 1 }, linkUrl: 'https://sorteio.example' };
  sandbox.rules.add({ path: '/lotteries/banner', times: 0, body: { r: true, data } });
});

const OFFERED = { isAvailable: true, isFloatingBannerVisible: true };

function open(lottery: Hints['lottery']) {
  const { store, usuario } = signedInStore(sandbox);
  store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { ...usuario, hints: { lottery } } });
  render(<LotteryFloatBanner />, inApp(store));
  return store;
}

const asked = () => sandbox.log.list({ path: '/lotteries/banner' });
const closed = () => sandbox.log.list({ method: 'PUT', path: '/usuarios/hints/lottery' });

test('stays closed for this address, and returns with another one', async () => {
  const store = open(OFFERED);
  await userEvent.press(await screen.findByLabelText('Fechar sorteio'));
  expect(screen.queryByLabelText('Sorteio')).toBeNull();
  await waitFor(() => expect(closed()).toHaveLength(1));
  expect(asked()).toHaveLength(1);

  act(() => void store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: FEIRA }));
  await screen.findByLabelText('Sorteio');
  expect(asked()).toHaveLength(2);
});

test.each([
  ['somebody without a lottery', undefined],
  ['somebody who closed it before', { ...OFFERED, isFloatingBannerVisible: false }],
  ['somebody whose lottery is over', { ...OFFERED, isAvailable: false }],
])('is not asked for in the name of %s', async (_who, lottery) => {
  const store = open(lottery);
  act(() => void store.dispatch({ type: LOCATION_ACTIONS.SET_DESTINO_ENTREGA, payload: FEIRA }));
  expect(asked()).toEqual([]);
  expect(screen.queryByLabelText('Sorteio')).toBeNull();
});

test.each([
  ['at once', true],
  ['late', false],
])('says so when the phone finds out %s that it cannot open the lottery', async (_when, isAtOnce) => {
  const store = open(OFFERED);
  let refuse = () => {};
  jest.spyOn(opener, 'openURL').mockImplementationOnce(() => {
    if (isAtOnce) throw new Error('No address');
    return new Promise((_, reject) => {
      refuse = () => reject(new Error('No app opens this'));
    });
  });
  await userEvent.press(await screen.findByLabelText('Sorteio'));
  const notice = () => JSON.stringify(store.getState().notification);
  const text = 'Erro ao abrir o link. Por favor, tente novamente mais tarde.';
  if (!isAtOnce) expect(notice()).not.toContain(text);
  refuse();
  await waitFor(() => expect(notice()).toContain(text));
});
