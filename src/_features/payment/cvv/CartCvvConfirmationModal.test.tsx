import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { ChosenPaymentMethod, CreditCard } from '@/records';
import { setClientsToken } from '@/store/actions/auth/clientHeaders';
import { keepPaymentOfCart } from '@/store/actions/cartActions';
import { inApp } from '@/testing/inApp';
import { openStore, sharedMarketplace } from '@/testing/marketplace';
import { idOf } from '../../../../sandbox/server/ids';
import { CartCvvConfirmationModal } from './CartCvvConfirmationModal';

const VERIFY = '/usuarios/cards/validate-verification-code';
const FAILED = 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.';

const paymentBy = (card: number): ChosenPaymentMethod => ({
  sigla: 'GATEWAY',
  cartao: { _id: idOf('f2', card), siglaCartao: 'VISA_CREDITO', lastNumber: '1111', nomeCartao: 'Visa' } as CreditCard,
});

const marketplace = sharedMarketplace();
beforeAll(() => setClientsToken('user-0001'));

function open() {
  const host = {
    onCancel: jest.fn(),
    onSuccess: jest.fn(),
    updatePaymentMethod: jest.fn(),
    handleOpenChoosePaymentMethod: jest.fn(),
  };
  const store = openStore();
  const dialog = (card: number, visible = true) => (
    <CartCvvConfirmationModal visible={visible} paymentMethod={paymentBy(card)} {...host} />
  );
  const { rerender } = render(dialog(1), inApp(store));
  return { host, store, show: (card: number, visible?: boolean) => rerender(dialog(card, visible)) };
}

async function enter(code: string) {
  await userEvent.clear(screen.getByLabelText('CVV'));
  await userEvent.type(screen.getByLabelText('CVV'), code);
  await userEvent.press(screen.getByRole('button', { name: 'Continuar' }));
}

test('what is said of one card is not said of the next', async () => {
  const { show } = open();
  await enter('888');
  expect(await screen.findByText(FAILED)).toBeTruthy();
  await enter('000');
  expect(await screen.findByText('O CVV digitado é inválido.')).toBeTruthy();
  show(2);
  expect(screen.queryByText('O CVV digitado é inválido.')).toBeNull();
  await enter('999');
  expect(await screen.findByText('Cartão não validado')).toBeTruthy();
  show(1);
  expect(screen.getByLabelText('CVV').props.value).toBe('');
});

test('an answer that says neither yes nor no is told as a failure', async () => {
  open();
  marketplace.rules.add({ path: VERIFY, body: { status: 'PENDING' } });
  await enter('123');
  expect(await screen.findByText(FAILED)).toBeTruthy();
});

test('a card that was deleted on another phone is not told as a wrong code, and pays no cart any more', async () => {
  const { store, show } = open();
  const keep = (card: number) => keepPaymentOfCart(`cart ${card}`, { chosenFormOfPayment: paymentBy(card) });
  store.dispatch(keep(1));
  store.dispatch(keep(3));
  const paidCarts = () => [...store.getState().places.littleCartIdAssociatedWithFormOfPayment.keys()];
  marketplace.db.cards.delete(idOf('f2', 3));
  show(3);
  marketplace.log.clear();
  await enter('123');
  expect(await screen.findByText('Cartão não validado')).toBeTruthy();
  expect(marketplace.log.list({ path: '/usuarios/cartoes' })).toHaveLength(1);
  await userEvent.press(screen.getByRole('button', { name: 'voltar para o carrinho' }));
  expect(paidCarts()).toEqual(['cart 1']);
});

test('a code of two digits is not sent, and no fifth one fits in', async () => {
  open();
  marketplace.log.clear();
  await enter('12');
  expect(marketplace.log.list({ path: VERIFY })).toEqual([]);
  expect(screen.getByLabelText('CVV').props.maxLength).toBe(4);
});

test('an approved card goes on once, and not behind the back of somebody who has closed the dialog', async () => {
  const { host, show } = open();
  await enter('123');
  expect(await screen.findByText('Código confirmado!')).toBeTruthy();
  const [[{ cartao }]] = host.updatePaymentMethod.mock.calls;
  expect(Object.values(cartao.devices)).toEqual([{ isValidated: true }]);
  show(1, false);
  jest.useFakeTimers();
  show(1);
  show(1, false);
  act(() => jest.advanceTimersByTime(3200));
  expect(host.onSuccess).not.toHaveBeenCalled();
  show(1);
  act(() => jest.advanceTimersByTime(3200));
  expect(host.onSuccess).toHaveBeenCalledTimes(1);
  expect(host.onCancel).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
