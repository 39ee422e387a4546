import { getCardImageLabelsPath } from './paymentPictures';

test('only ways to pay that the app knows have a picture of its own', () => {
  expect(getCardImageLabelsPath('VISA_DEBITO')).toBe(require('@/assets/img/payment/iconPayVisa.png'));
  expect(getCardImageLabelsPath('MASTER')).toBe('');
});
