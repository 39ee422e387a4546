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

/** Takes coupons that were used up on another phone off the carts that they are tied to. */
export const followCoupons = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { couponsAssociatedWithCart: tied } = getState().coupon;
  if (tied.length === 0) return;
  const reply = await Requests.getCoupons().catch(() => undefined);
  const coupons = reply?.r ? reply.data : undefined;
  if (!Array.isArray(coupons)) return;
  const isUsable = ({ _id }: Coupon) => coupons.some((coupon) => coupon._id === _id && coupon.isAvailable);
  const { couponsAssociatedWithCart: now } = getState().coupon;
  const others = now.filter((coupon) => !tied.includes(coupon) || isUsable(coupon));
  if (others.length < now.length) dispatch(setCouponsAssociatedWithCart(others));
};
