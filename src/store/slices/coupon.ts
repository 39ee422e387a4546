import type { Coupon } from '@/records';
import { COUPON_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

/** At most one coupon for each `cartId`. */
type CouponState = { couponsAssociatedWithCart: Coupon[] };

const initialState = (): CouponState => ({ couponsAssociatedWithCart: [] });

export const couponReducer = sliceReducer(initialState, {
  [COUPON_ACTIONS.SET_COUPONS_ASSOCIATED_WITH_CART]: 'couponsAssociatedWithCart',
});
