import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { PaymentMethod } from '@/records';
import { setupStore } from '@/store';
import { PaymentMethodIcon } from './PaymentMethodIcon';

test.each([
  ['PIX_CARTEIRAS_DIGITAIS', 'PIX'],
  ['VISA_DEBITO', 'Cartão'],
])('a way to pay without a name, %s, can be chosen', (sigla, name) => {
  render(
    <Provider store={setupStore()}>
      <PaymentMethodIcon paymentMethod={{ sigla } as PaymentMethod} onPress={jest.fn()} />
    </Provider>,
  );
  expect(screen.getByText(name)).toBeTruthy();
});
