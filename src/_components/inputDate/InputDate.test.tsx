import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DateTimePicker } from '@/platform/datePicker';
import { InputDate } from '.';
import * as pickerDisplay from './pickerDisplay';

const birthday = new Date(1990, 4, 10, 12).toISOString();

function Field({ start = '', maximumDate }: { start?: string; maximumDate?: Date }) {
  const [value, setValue] = useState(start);
  return (
    <InputDate label="Nascimento" placeholder="Selecione" value={value} setValue={setValue} maximumDate={maximumDate} />
  );
}

const open = () => fireEvent.press(screen.getByRole('button', { name: /^Nascimento, / }));

test('takes a day from the calendar, which stays open until it is closed', () => {
  render(<Field start={birthday} maximumDate={new Date(1990, 4, 20)} />);
  expect(screen.getByText('10/05/1990')).toBeTruthy();
  open();
  fireEvent.press(screen.getByRole('button', { name: '12 de maio de 1990' }));
  expect(screen.getByText('12/05/1990')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: '21 de maio de 1990' }));
  expect(screen.getByText('12/05/1990')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'maio de 1990, escolher o ano' }));
  fireEvent.press(screen.getByRole('button', { name: '1985' }));
  fireEvent.press(screen.getByRole('button', { name: '3 de maio de 1985' }));
  expect(screen.getByText('03/05/1985')).toBeTruthy();
});

test('shows the placeholder for an empty or unreadable value', () => {
  const view = render(<Field />);
  expect(screen.getByText('Selecione')).toBeTruthy();
  view.unmount();
  render(<Field start="ontem" />);
  expect(screen.getByText('Selecione')).toBeTruthy();
});

describe('on Android', () => {
  beforeEach(() => {
    jest.replaceProperty(pickerDisplay, 'IS_ANDROID', true);
  });
  afterEach(() => jest.restoreAllMocks());

  test.each([
    ['set', '12/05/1990'],
    // A cancelled dialog hands over a date too.
    ['dismissed', '10/05/1990'],
  ])('closes on the answer "%s" and then shows %s', (type, shown) => {
    render(<Field start={birthday} />);
    expect(screen.UNSAFE_queryByType(DateTimePicker)).toBeNull();
    open();
    fireEvent(screen.UNSAFE_getByType(DateTimePicker), 'change', { type }, new Date(1990, 4, 12, 12));
    expect(screen.UNSAFE_queryByType(DateTimePicker)).toBeNull();
    expect(screen.getByText(shown)).toBeTruthy();
  });
});
