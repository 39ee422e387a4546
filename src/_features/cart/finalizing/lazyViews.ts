import { lazyScreen } from '@/_components/lazyScreen';

// The app starts without them. The cart's screen has them loaded before there is an order to show.

export const FinalizingViews = lazyScreen(() => import('./FinalizingViews'), 'FinalizingViews', null);

export const CartDiffNotice = lazyScreen(() => import('./CarrinhoDiff'), 'CartDiffNotice', null);
