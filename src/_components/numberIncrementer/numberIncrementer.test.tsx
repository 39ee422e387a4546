import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { NumberIncrementer } from './NumberIncrementer';
import { NumberIncrementerItem } from './NumberIncrementerItem';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const hold = async (name: string, milliseconds: number) => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.longPress(screen.getByRole('button', { name }), { duration: milliseconds });
};
const passTime = () => act(() => jest.advanceTimersByTime(1000));

test.each([
  { value: 2, isProductWeighable: false, text: '2' },
  { value: 0.25, isProductWeighable: true, text: '250g' },
  { value: 0.285, isProductWeighable: true, text: '285g' },
  { value: 1, isProductWeighable: true, text: '1kg' },
  { value: 1.5, isProductWeighable: true, text: '1.5kg' },
])('$value is written $text', ({ text, ...props }) => {
  render(<NumberIncrementer {...props} />);
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  { holding: 'repeats every 100 ms, and letting go adds no call', props: {}, calls: 3 },
  { holding: 'counts as one press where repeating is off', props: { onLongPressDisabled: true }, calls: 1 },
])('holding plus $holding', async ({ props, calls }) => {
  const onIncrementPress = jest.fn();
  render(<NumberIncrementerItem value={2} productStock={2} onIncrementPress={onIncrementPress} {...props} />);
  await hold('Aumentar quantidade', 500 + 350);
  passTime();
  expect(onIncrementPress).toHaveBeenCalledTimes(calls);
});

/** Owns its quantity, as a product's screen does. */
function Product({ onStep }: { onStep: (value: number) => void }) {
  const [value, setValue] = useState(3);
  const stepDown = () => {
    onStep(value - 1);
    setValue(value - 1);
  };
  return <NumberIncrementer value={value} onMinusPress={stepDown} />;
}

test('a held minus steps down from the latest quantity and stops at zero', async () => {
  const onStep = jest.fn();
  render(<Product onStep={onStep} />);
  fireEvent(screen.getByRole('button', { name: 'Diminuir quantidade' }), 'longPress');
  for (let tick = 0; tick < 10; tick++) {
    act(() => jest.advanceTimersByTime(100));
  }
  expect(onStep.mock.calls).toEqual([[2], [1], [0]]);
  expect(screen.getByText('adicionar')).toBeTruthy();
});
