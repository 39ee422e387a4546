import type { CreditCard } from '@/records';
import { keepPaymentOfCart } from '@/store/actions/cartActions';
import { signedInStore } from '@/store/testing/signedInStore';
import { openMarketplace } from '@/testing/marketplace';
import { idOf } from '../../../../sandbox/server/ids';
import { removeCard } from './savedCards';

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
