import { render, screen, userEvent } from '@testing-library/react-native';
import { caret } from '@/platform/caret';
import { ModalTroco } from './ModalTroco';
import { MoneyChangeModal } from './MoneyChangeModal';

// Only a real field has a caret.
beforeEach(() => void jest.spyOn(caret, 'place').mockReturnValue());

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

/** Types over what stands there, as a paste does. */
async function type(label: string, typed: string) {
  const field = screen.getByLabelText(label);
  await userEvent.clear(field);
  await userEvent.paste(field, typed);
}

async function answerWith(label: string, typed: string) {
  await type(label, typed);
  await press('confirmar');
}

/** Sums of prices carry noise behind the cents. */
const TOTAL = 49.9 + 0.1 + 1e-9;

test.each<[string, number | string]>([
  ['49,99', 'O valor digitado é inferior ao valor do pedido.'],
  ['0,00', 'O valor digitado é inferior ao valor do pedido.'],
  ['sem troco', 'O valor digitado é inferior ao valor do pedido.'],
  ['1.234,56', 1234.56],
])('an order of R$ 50,00 about to be sent is paid with %s', async (typed, expected) => {
  const onResponse = jest.fn();
  render(<ModalTroco visible precoPedido={TOTAL} onClose={jest.fn()} onResponse={onResponse} />);
  expect(screen.getByText(/O pedido deu/)).toHaveTextContent('O pedido deu R$ 50,00');
  await press('sim');
  await answerWith('Troco pra quanto?', typed);
  if (typeof expected === 'string') {
    await type('Troco pra quanto?', '60,00');
    expect(screen.getByText(expected)).toBeTruthy();
    expect(onResponse).not.toHaveBeenCalled();
  } else expect(onResponse).toHaveBeenCalledWith(expected);
});

test('the exact amount passes when the order is sent, but is no reason to ask for change when cash is chosen', async () => {
  const onResponse = jest.fn();
  const { unmount } = render(<ModalTroco visible precoPedido={50} onClose={jest.fn()} onResponse={onResponse} />);
  await press('sim');
  await answerWith('Troco pra quanto?', '50,00');
  expect(onResponse).toHaveBeenCalledWith(50);
  unmount();

  const handleConfirm = jest.fn();
  render(<MoneyChangeModal visible totalPrice={50} handleClose={jest.fn()} handleConfirm={handleConfirm} />);
  await press('sim');
  await answerWith('Valor em reais', '50,00');
  await type('Valor em reais', '60,00');
  expect(screen.getByText('O valor digitado é igual ao valor do pedido.')).toBeTruthy();
  await answerWith('Valor em reais', '49,99');
  expect(screen.getByText('O valor digitado é inferior ao valor do pedido.')).toBeTruthy();
  await answerWith('Valor em reais', '50,01');
  expect(handleConfirm.mock.calls).toEqual([[50.01]]);
});

test('nobody who needs no change is asked for an amount', async () => {
  const onResponse = jest.fn();
  const { unmount } = render(<ModalTroco visible precoPedido={50} onClose={jest.fn()} onResponse={onResponse} />);
  await press('não');
  expect(onResponse).toHaveBeenCalledWith(0);
  unmount();
  const handleConfirm = jest.fn();
  render(<MoneyChangeModal visible totalPrice={50} handleClose={jest.fn()} handleConfirm={handleConfirm} />);
  await press('não');
  expect(handleConfirm.mock.calls).toEqual([[0]]);
});

test('the dialog closed on the way asks from the start again, and still holds the amount', async () => {
  const dialog = (visible: boolean) => (
    <MoneyChangeModal visible={visible} totalPrice={50} handleClose={jest.fn()} handleConfirm={jest.fn()} />
  );
  const { rerender } = render(dialog(true));
  await press('sim');
  await answerWith('Valor em reais', '40,00');
  await press('Fechar');
  rerender(dialog(false));
  rerender(dialog(true));
  await press('sim');
  expect(screen.getByLabelText('Valor em reais').props.value).toBe('40,00');
  expect(screen.queryByText(/O valor digitado/)).toBeNull();
});
