import type { CreditCard } from '@/records';
import { keepPaymentOfCart } from '@/store/actions/cartActions';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { idOf } from '../../../../sandbox/server/ids';
import { editCreditCard, removeCard } from './savedCards';

test('a card that another phone has deleted can be deleted here, too', async () => {
  const sandbox = await openMarketplace();
  const { dispatch, state } = signedInStore(sandbox);
  const card = sandbox.db.cards.get(idOf('f2', 1)) as CreditCard;
  const payment = { chosenFormOfPayment: { sigla: 'GATEWAY', pagamentoOnline: true, cartao: card } };
  dispatch(keepPaymentOfCart('cart', payment));
  sandbox.db.cards.delete(card._id);
  expect(await dispatch(removeCard(card._id))).toEqual({ r: true });
  expect(state().places.littleCartIdAssociatedWithFormOfPayment.size).toBe(0);
  // The marketplace never deletes this one.
  expect(await dispatch(removeCard(idOf('f2', 5)))).toMatchObject({ r: false });
  await sandbox.close();
});

test('a new nickname, and a deletion, count although their answers are lost', async () => {
  const sandbox = await openMarketplace();
  const { dispatch } = signedInStore(sandbox);
  const cardId = idOf('f2', 1);
  sandbox.rules.add({ method: 'PUT', path: '/usuarios/cartoes-v2', drop: 'done' });
  expect(await dispatch(editCreditCard(cardId, 'Da feira'))).toBe(true);
  expect(sandbox.db.cards.get(cardId)?.nickname).toBe('Da feira');
  sandbox.rules.add({ path: '/usuarios/remove-cartao/*', drop: 'done' });
  expect(await dispatch(removeCard(cardId))).toEqual({ r: true });
  await sandbox.close();
});
