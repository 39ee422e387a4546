import { useRef, useState } from 'react';
import type { Coupon, Id, Reais } from '@/records';
import { PERSONAL, readAgain, useQuery } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

const COUPONS = 'COUPONS';

type CouponsOfCart = { placeId?: Id; totalCart?: Reais; paymentSigla?: string };

/** The person's coupons, those that can still be used or the others; the server judges them by the cart. */
export function useCoupons({ placeId, totalCart, paymentSigla }: CouponsOfCart) {
  const dispatch = useAppDispatch();
  const [isAvailableOnShow, setIsAvailableOnShow] = useState(true);
  const isAfterAdding = useRef(false);

  const getCoupons = async (): Promise<Coupon[]> => {
    const hasAdded = isAfterAdding.current;
    isAfterAdding.current = false;
    try {
      const reply = isAvailableOnShow
        ? await Requests.getCoupons(placeId, totalCart, paymentSigla)
        : await Requests.getUnavailableCoupons();
      return dataOf(reply, Array.isArray);
    } catch (failure) {
      // A person who has just added a coupon reads that it worked. No notice of a failure covers that: the list itself
      // says that it is not up to date.
      if (!hasAdded) {
        dispatch(showGeneralErrorModal('Ocorreu um erro ao buscar seus cupons, por favor, tente novamente.'));
      }
      const event = `CouponModal.${hasAdded ? 'onAddCoupon' : 'loadScreen'}().getCoupons()`;
      dispatch(sendError(eventFailureText(event, failure), 56));
      throw failure;
    }
  };

  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [COUPONS, isAvailableOnShow, placeId, totalCart, paymentSigla],
    queryFn: getCoupons,
    // Every visit, and every look at the other list, asks anew.
    gcTime: 0,
    meta: PERSONAL,
  });

  return {
    coupons: data,
    isFetching,
    isError,
    reload: () => refetch(),
    isAvailableOnShow,
    onToggleCoupons: () => setIsAvailableOnShow(!isAvailableOnShow),
    /** Shows and loads the list that the added coupon is in. */
    async showAddedCoupon() {
      isAfterAdding.current = true;
      setIsAvailableOnShow(true);
      await readAgain({ queryKey: [COUPONS, true] });
    },
  };
}
