/*
 * Checks the label's colour in the select when its options arrive after the keyboard has come up.
 */
import { act, render, screen } from '@testing-library/react-native';
import { colors } from '@/config/theme';
import { keyboard } from '@/platform/keyboard';
import { NeighborhoodSelect } from './NeighborhoodSelect';

test('a neighbourhood that arrives while the street is typed has its label above it', () => {
  // Catches the keyboard's listeners, so that the test can play its "show" event by hand.
  const listeners: Partial<Record<'show' | 'hide', () => void>> = {};
  jest.spyOn(keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event] = listener;
    return { remove: jest.fn() };
  });
  // The value is "BARRA" throughout; only the options change. Without names nothing matches it,
  // and the line is empty.
  const select = (...names: string[]) => (
    <NeighborhoodSelect
      label="Bairro *"
      value="BARRA"
      options={names.map((name) => ({ key: name, label: 'Barra', value: name }))}
      onChange={jest.fn()}
    />
  );
  // The line lies inside an aria-hidden view, which queries skip by default.
  const label = () => screen.getByText('Bairro *', { includeHiddenElements: true });

  // The keyboard must be up before the option arrives, or the case isn't reached.
  const view = render(select());
  act(() => listeners.show?.());
  expect(label()).toHaveStyle({ color: colors.defaultGray70 });
  view.rerender(select('BARRA'));
  expect(label()).toHaveStyle({ color: colors.newBrand });
});
