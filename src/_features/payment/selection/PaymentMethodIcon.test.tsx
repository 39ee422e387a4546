import { render, screen } from '@testing-library/react-native';
import type { PaymentMethod } from '@/records';
import { inApp } from '@/testing/inApp';
import { PaymentMethodIcon } from './PaymentMethodIcon';

test.each([
  ['PIX_CARTEIRAS_DIGITAIS', 'PIX'],
  ['VISA_DEBITO', 'Cartão'],
])('a way to pay without a name, %s, can be chosen', (sigla, name) => {
  render(<PaymentMethodIcon paymentMethod={{ sigla } as PaymentMethod} onPress={jest.fn()} />, inApp());
  expect(screen.getByText(name)).toBeTruthy();
});
