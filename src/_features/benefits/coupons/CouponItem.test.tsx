import { render, screen } from '@testing-library/react-native';
import type { Coupon } from '@/records';
import { CouponItem } from './CouponItem';

const COUPON = {
  _id: 'a',
  code: 'VOLTEI10',
  endDate: '2027-01-31T18:00:00.000Z',
  isAvailable: true,
  paymentMethods: ['PIX'],
  paymentMessage: { message: 'Válido apenas para pagamento com', paymentMethod: 'Pix' },
} as Coupon;

test.each<[string, boolean, Partial<Coupon>]>([
  ['of a campaign', true, { promotionalCampaignId: 'b' }],
  ['without a campaign', false, {}],
  ['for one place', false, { promotionalCampaignId: 'b', promotionalCampaignCouponType: 'FIDELITY_CARD' }],
])('a coupon %s offers the places that take it: %j', (_name, isOffered, fields) => {
  const onPress = jest.fn();
  render(
    <CouponItem
      coupon={{ ...COUPON, ...fields }}
      comesFromCartListScreen={false}
      onCouponPress={onPress}
      onSeePlacesPress={onPress}
    />,
  );
  expect(screen.queryByRole('button', { name: 'ver estabelecimentos' }) !== null).toBe(isOffered);
});
