/*
 * Checks the ways a dialog can ask to be closed, and that the asking stops when it should. Each
 * test renders a dialog with mocked callbacks, presses through the helpers below and counts the
 * calls. The mock does not hide the dialog, so several ways of closing can be tried in one render.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { Dialog } from './Dialog';
import { DialogWarning } from './DialogWarning';

/**
 * Calls the native modal's own callback, since there is no back key to press here. `act` lets
 * React settle any update that follows.
 */
const pressBack = () => act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
/**
 * The option lets the query find the backdrop even when it is hidden from accessibility.
 */
const pressBesideCard = () => userEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
const pressMark = () => userEvent.press(screen.getByRole('button', { name: 'Fechar' }));

// The mark and the back key add two calls to those made beside the card: 1 + 2 = 3 for the
// ordinary form, 0 + 2 = 2 for the scrolling one.
test.each([
  { form: 'an ordinary dialog', props: {}, besideCard: 1 },
  { form: 'a scrolling dialog', props: { scrollEnabled: true }, besideCard: 0 },
])('$form closes by its mark and the back key, beside the card $besideCard times', async ({ props, besideCard }) => {
  const handleClose = jest.fn();
  render(
    <Dialog visible handleClose={handleClose} position="center" aria-label="aviso" {...props}>
      <Text>conteúdo</Text>
    </Dialog>,
  );
  await pressBesideCard();
  expect(handleClose).toHaveBeenCalledTimes(besideCard);
  await pressMark();
  pressBack();
  expect(handleClose).toHaveBeenCalledTimes(besideCard + 2);
  // A press on the content must not count as one beside the card, so the total stays.
  await userEvent.press(screen.getByText('conteúdo'));
  expect(handleClose).toHaveBeenCalledTimes(besideCard + 2);
});

test('nothing closes a dialog whose closing is disabled', async () => {
  const handleClose = jest.fn();
  render(<DialogWarning visible handleClose={handleClose} isHandleCloseDisabled title="Cancelar o pedido?" />);
  await pressMark();
  await pressBesideCard();
  pressBack();
  expect(handleClose).not.toHaveBeenCalled();
});

test('a button of a warning runs its own action only', async () => {
  const handleClose = jest.fn();
  const onPress = jest.fn();
  render(
    <DialogWarning
      title="Tem certeza?"
      visible
      handleClose={handleClose}
      primaryButton={{ textOne: 'entendi', onPress }}
    />,
  );
  await userEvent.press(screen.getByRole('button', { name: 'entendi' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(handleClose).not.toHaveBeenCalled();
});

test('a dialog is gone as soon as its owner hides it', () => {
  const { rerender } = render(<DialogWarning visible handleClose={jest.fn()} title="Ops!" />);
  expect(screen.getByText('Ops!')).toBeTruthy();
  rerender(<DialogWarning visible={false} handleClose={jest.fn()} title="Ops!" />);
  expect(screen.queryByText('Ops!')).toBeNull();
});
