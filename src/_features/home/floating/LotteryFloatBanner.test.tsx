import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { opener } from '@/platform/opener';
import { AUTH_ACTIONS } from '@/store/actionTypes';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { LotteryFloatBanner } from './LotteryFloatBanner';

test('says so when the phone finds out late that it cannot open the lottery', async () => {
  const sandbox = await openMarketplace();
  const data = { image: { publicId: 'lottery', version: 1 }, linkUrl: 'https://sorteio.example' };
  sandbox.rules.add({ path: '/lotteries/banner', body: { r: true, data } });
  const { store, usuario } = signedInStore(sandbox);
  const hints = { lottery: { isAvailable: true, isFloatingBannerVisible: true } };
  store.dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { ...usuario, hints } });
  render(
    <Provider store={store}>
      <LotteryFloatBanner />
    </Provider>,
  );

  let refuse = (_reason: Error) => {};
  const opening = new Promise<void>((_, reject) => {
    refuse = reject;
  });
  jest.spyOn(opener, 'openURL').mockReturnValueOnce(opening);
  await userEvent.press(await screen.findByLabelText('Sorteio'));
  const notice = () => JSON.stringify(store.getState().notification);
  const text = 'Erro ao abrir o link. Por favor, tente novamente mais tarde.';
  expect(notice()).not.toContain(text);
  refuse(new Error('No app opens this'));
  await waitFor(() => expect(notice()).toContain(text));
  await sandbox.close();
});
