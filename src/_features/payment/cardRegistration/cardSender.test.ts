import type { ApiResponse } from '@/records';
import { RequestFailure } from '@/services/http/client';
import { SMALL_CHANGE } from '@/services/http/lostReply';
import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import type { Sandbox } from '../../../../sandbox/server';
import { createCardSender } from './cardSender';

const NUMBER = '4111111111111111';
const REFUSED = { r: false, errors: ['Este cartão já foi enviado'] };

let marketplace: Sandbox;
beforeEach(async () => {
  jest.replaceProperty(SMALL_CHANGE, 'looksAfter', [1]);
  marketplace = await openMarketplace();
  await signIn(openStore(), marketplace, '0001');
});
afterEach(() => marketplace.close());

const saveCard = () => {
  const [card] = marketplace.db.cards.all();
  if (card) marketplace.db.cards.set('new', { ...card, _id: 'new', lastNumber: NUMBER.slice(-4) });
};
const SAVED = { r: true, truncatedCard: 'truncated' };

test.each([
  ['that the phone has sent twice is saved, and not charged again', true],
  ['that was turned down is not saved', false],
])('a refused card %s', async (_name, isSaved) => {
  const { findSaved, send } = createCardSender();
  expect(await findSaved(NUMBER)).toBeUndefined();
  const reply = await send(async () => {
    if (isSaved) saveCard();
    return REFUSED;
  }, 'truncated');
  expect(reply).toEqual(isSaved ? SAVED : REFUSED);
});

const LOST = () => Promise.reject(new RequestFailure('Network Error', { method: 'POST', url: '' }));
const BROKEN = () =>
  Promise.reject(new RequestFailure('Erro', { method: 'POST', url: '' }, { status: 500, headers: {}, data: '' }));

test.each([
  ['turned down', async () => REFUSED],
  ['answered with an error', BROKEN],
])('a card that was %s is not taken for an older one, though those could not be read before', async (_name, save) => {
  saveCard();
  const { findSaved, send } = createCardSender();
  marketplace.rules.add({ path: '/usuarios/cartoes', status: 500 });
  await findSaved(NUMBER);
  expect(await send(save).catch(() => REFUSED)).toEqual(REFUSED);
  expect(await findSaved(NUMBER)).toBeUndefined();
});

test('a card that is saved long after its answer was lost is found by the next attempt', async () => {
  const { findSaved, send } = createCardSender();
  marketplace.rules.add({ path: '/usuarios/cartoes', status: 500 });
  await findSaved(NUMBER);
  await expect(send(LOST, 'truncated')).rejects.toThrow('Network Error');
  saveCard();
  expect(await findSaved(NUMBER)).toMatchObject({ truncatedCard: 'truncated' });
});

test('a card that is saved just after the server spoke of an error is not called failed', async () => {
  SMALL_CHANGE.looksAfter = [100, 100, 100];
  const { findSaved, send } = createCardSender();
  await findSaved(NUMBER);
  const cards = { method: 'GET', path: '/usuarios/cartoes' };
  marketplace.rules.add({ ...cards, status: 500, times: 2 });
  const sending = send(BROKEN, 'truncated');
  saveCard();
  expect(await sending).toEqual(SAVED);
});

test('a card is sent, though the one that another form has sent is answered meanwhile', async () => {
  const { findSaved, send } = createCardSender();
  await findSaved('5555555555554444');
  let answer = (_reply: ApiResponse) => {};
  const first = send(() => new Promise<ApiResponse>((done) => (answer = done)));
  await findSaved(NUMBER);
  answer({ r: true });
  await first;
  await expect(send(LOST, 'truncated')).rejects.toThrow('Network Error');
  saveCard();
  expect(await findSaved(NUMBER)).toMatchObject({ truncatedCard: 'truncated' });
});

test('a card that is typed again, while the form before it still waits for its answer, is sent once', async () => {
  const { findSaved, send } = createCardSender();
  await findSaved(NUMBER);
  let answer = (_reply: ApiResponse) => {};
  const first = send(() => new Promise<ApiResponse>((done) => (answer = done)), 'truncated');
  const again = findSaved(NUMBER);
  answer({ r: true });
  expect(await first).toEqual({ r: true });
  expect(await again).toMatchObject({ truncatedCard: 'truncated' });
});
