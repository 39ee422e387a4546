import type { Id } from '@/records';
import { goBack, navigate, navigateNestedNavigator, openCart } from '@/services/navigation';
import type { CouponParams } from '@/services/navigation/routeParams';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';

const COUPONS_AFTER_CART = 200;

/**
 * The way back from a place that was chosen among those of a coupon. Going there closed the coupons and whatever lay under
 * them, so it is all opened anew.
 */
export function returnFromPlace(openedWith: CouponParams, campaignId: Id | undefined): void {
  const { comesFromCartListScreen, cartId, place, totalCart } = openedWith;
  const back = { comesFromPlaceScreen: true, seePlacesByPromotionalCampaignId: campaignId };
  goBack();
  if (comesFromCartListScreen && place) {
    navigate(Routes.placeProfile, { place, clickSourceList: 'CUPOM', viewAux: false });
    openCart(place);
    const params = { comesFromCartListScreen, cartId, place, totalCart, ...back };
    setTimeout(() => navigateNestedNavigator(ROOT_ROUTES.COUPON, params, Routes.couponModal), COUPONS_AFTER_CART);
    return;
  }
  navigate(Routes.usuarioFlow, { screen: Routes.usuarioMenu });
  navigateNestedNavigator(ROOT_ROUTES.COUPON, back, Routes.couponModal);
}
