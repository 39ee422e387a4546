import { openMarketplace, openStore, signIn } from '@/testing/marketplace';
import type { Sandbox } from '../../../../sandbox/server';
import { createCardSender } from './cardSender';

const NUMBER = '4111111111111111';
const REFUSED = { r: false, errors: ['Este cartão já foi enviado'] };

let marketplace: Sandbox;
beforeEach(async () => {
  marketplace = await openMarketplace();
  await signIn(openStore(), marketplace, '0001');
});
afterEach(() => marketplace.close());

test.each([
  ['that the phone has sent twice is saved, and not charged again', true],
  ['that was turned down is not saved', false],
])('a refused card %s', async (_name, isSaved) => {
  const { findSaved, send } = createCardSender();
  expect(await findSaved(NUMBER)).toBeUndefined();
  const reply = await send(async () => {
    const [card] = marketplace.db.cards.all();
    if (card && isSaved) marketplace.db.cards.set('new', { ...card, _id: 'new', lastNumber: NUMBER.slice(-4) });
    return REFUSED;
  }, 'truncated');
  expect(reply).toEqual(isSaved ? { r: true, truncatedCard: 'truncated' } : REFUSED);
  expect(await findSaved(NUMBER)).toEqual(
    isSaved ? expect.objectContaining({ truncatedCard: 'truncated' }) : undefined,
  );
});
