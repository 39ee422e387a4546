import { useCartLink, useCouponLink, usePlaceLink } from './deepLinks';
import { useChatPush, useOrderPush } from './pushes';

/** The home carries out what a link or a push asked for while no screen could. */
export function useHomeRedirects(): void {
  useCouponLink();
  useChatPush();
  usePlaceLink();
  useCartLink();
  useOrderPush();
}
