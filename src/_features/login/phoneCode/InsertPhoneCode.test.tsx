import { screen } from '@testing-library/react-native';
import { settings } from '@/platform/settings';
import { openStore } from '@/testing/marketplace';
import { showScreen } from '@/testing/showScreen';
import { InsertPhoneCode } from './InsertPhoneCode';

test.each([
  ['5571900000000', 1],
  [undefined, 0],
])('with %s as the number of the assistant, WhatsApp is offered %i times', (number, times) => {
  settings.SUPPORT_WHATSAPP_NUMBER = number;
  showScreen(openStore(), <InsertPhoneCode />, { numeroCelular: '71900000001' });
  expect(screen.getByText('Reenviar via SMS')).toBeTruthy();
  expect(screen.queryAllByText('Reenviar via WhatsApp')).toHaveLength(times);
});
