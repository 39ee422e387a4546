import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { InputLine } from './InputLine';
import { legacyTheme } from './theme';

const { Brand, BrandRed, defaultGray70 } = legacyTheme.colors;

const labelIsUp = () => {
  expect(screen.getByText('CPF')).toHaveStyle({ color: Brand, fontSize: legacyTheme.tipografy.sizeMini });
};
const labelIsDown = () => {
  expect(screen.getByText('CPF')).toHaveStyle({
    color: defaultGray70,
    fontSize: legacyTheme.tipografy.sizeSmallBody,
  });
};

function Field({ start = '' }) {
  const [value, setValue] = useState(start);
  return <InputLine label="CPF" placeholder="000.000.000-00" value={value} onChangeText={setValue} />;
}

test('raises its label while it is in use or filled, and shows the hint only then', () => {
  render(<Field />);
  const field = screen.getByLabelText('CPF');
  labelIsDown();
  expect(field.props.placeholder).toBeUndefined();

  fireEvent(field, 'focus');
  labelIsUp();
  expect(field.props.placeholder).toBe('000.000.000-00');

  fireEvent(field, 'blur');
  labelIsDown();

  fireEvent(field, 'focus');
  fireEvent.changeText(field, '1');
  fireEvent(field, 'blur');
  labelIsUp();
});

test('follows a text that the screen fills in, but not one that it clears', () => {
  const view = render(<InputLine label="CPF" value="" />);
  view.rerender(<InputLine label="CPF" value="111" />);
  labelIsUp();
  view.rerender(<InputLine label="CPF" value="" />);
  labelIsUp();
});

test('turns label, line and message red on an error', () => {
  render(<InputLine label="CPF" value="1" errorMessage="CPF inválido" />);
  expect(screen.getByText('CPF')).toHaveStyle({ color: BrandRed });
  expect(screen.getByText('CPF inválido')).toHaveStyle({ color: BrandRed });
});
