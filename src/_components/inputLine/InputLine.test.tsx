import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { colors } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import { InputLine } from '.';

const { newBrand, newBrandRed, defaultGray70 } = colors;

const keyboardListeners: Partial<Record<'show' | 'hide', () => void>> = {};

beforeEach(() => {
  jest.spyOn(keyboard, 'addListener').mockImplementation((event, listener) => {
    keyboardListeners[event] = listener;
    return { remove: jest.fn() };
  });
});

const expectLabel = (position: 'up' | 'down') =>
  expect(screen.getByText('Bairro')).toHaveStyle({ color: position === 'up' ? newBrand : defaultGray70 });

test('moves its label with the focus and keeps it up over a text', () => {
  const view = render(<InputLine label="Bairro" value="" placeholder="Ex.: Centro" />);
  const field = screen.getByLabelText('Bairro');
  expectLabel('down');
  expect(field.props.placeholder).toBeUndefined();

  fireEvent(field, 'focus');
  expectLabel('up');
  expect(field.props.placeholder).toBe('Ex.: Centro');
  fireEvent(field, 'blur');
  expectLabel('down');

  fireEvent(field, 'focus');
  view.rerender(<InputLine label="Bairro" value="Centro" />);
  fireEvent(field, 'blur');
  expectLabel('up');
});

test('follows a text set by the screen only while the keyboard is down', () => {
  const view = render(<InputLine label="Bairro" value="" />);
  view.rerender(<InputLine label="Bairro" value="Centro" />);
  expectLabel('up');
  view.rerender(<InputLine label="Bairro" value="" />);
  expectLabel('down');

  act(() => keyboardListeners.show?.());
  view.rerender(<InputLine label="Bairro" value="Centro" />);
  expectLabel('down');
  view.rerender(<InputLine label="Bairro" value="" />);

  act(() => keyboardListeners.hide?.());
  view.rerender(<InputLine label="Bairro" value="Centro" />);
  expectLabel('up');
});

test('shows its error in place of its help, and takes no text while it loads', () => {
  const view = render(<InputLine label="Bairro" value="" description="Onde você mora" errorMessage="" />);
  expect(screen.getByText('Onde você mora')).toBeTruthy();
  expectLabel('down');

  view.rerender(
    <InputLine label="Bairro" value="" description="Onde você mora" errorMessage="Obrigatório" isLoading />,
  );
  expect(screen.queryByText('Onde você mora')).toBeNull();
  expect(screen.getByText('Obrigatório')).toHaveStyle({ color: newBrandRed });
  expect(screen.getByText('Bairro')).toHaveStyle({ color: newBrandRed });
  expect(screen.getByLabelText('Bairro').props.editable).toBe(false);
});
