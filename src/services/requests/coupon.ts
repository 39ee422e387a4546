import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, Coupon, Id } from '@/records';
import { client } from './client';

export const couponRequests = {
  /** The server judges each coupon by the cart named here, if any. */
  getCoupons: (placeId?: Id, shoppingCartValue?: number, shoppingCartPaymentMethod?: string) => {
    const query = stringifyQueryString({ placeId, shoppingCartValue, shoppingCartPaymentMethod });
    return client().get<ApiResponse<Coupon[]>>(`/coupon?${query}`);
  },

  getUnavailableCoupons: () => client().get<ApiResponse<Coupon[]>>('/coupon/unavailabe'),

  addCoupon: (code: string) => client().post<ApiResponse>('/coupon', { code }, { isLossTold: true }),
};
