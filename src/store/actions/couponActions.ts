import type { Coupon, Id } from '@/records';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { COUPON_ACTIONS } from '../actionTypes';

export const setCouponsAssociatedWithCart = (coupons: Coupon[]) => ({
  type: COUPON_ACTIONS.SET_COUPONS_ASSOCIATED_WITH_CART,
  payload: coupons,
});

/** Takes the coupon off a cart; the person still has it. */
export const removeCouponFromCart =
  (cartId: Id): AppThunk =>
  (dispatch, getState) => {
    const { couponsAssociatedWithCart: tied } = getState().coupon;
    const others = tied.filter((coupon) => coupon.cartId !== cartId);
    if (others.length < tied.length) dispatch(setCouponsAssociatedWithCart(others));
  };

/** Ties a coupon to a cart, in place of the one that it had. */
export const associateCoupon =
  (coupon: Coupon, cartId: Id): AppThunk =>
  (dispatch, getState) => {
    const others = getState().coupon.couponsAssociatedWithCart.filter((tied) => tied.cartId !== cartId);
    dispatch(setCouponsAssociatedWithCart([...others, { ...coupon, cartId }]));
  };

/** Whether a coupon has ended, or was used up on another phone. Where the server doesn't say, it counts. */
export async function isCouponLost({ _id }: Coupon): Promise<boolean> {
  const reply = await Requests.getCoupons().catch(() => undefined);
  const coupons = reply?.r ? reply.data : undefined;
  return Array.isArray(coupons) && !coupons.some((coupon) => coupon._id === _id && coupon.isAvailable);
}
