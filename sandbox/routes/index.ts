/*
 * Joins the route lists of the single areas into one array, in the order written here and with
 * each list's own order kept. A new area needs both its import and its line in the array to be
 * included.
 */
import type { Route } from '../server/router.ts';
import { accountRoutes } from './account.ts';
import { addressRoutes } from './addresses.ts';
import { analyticsRoutes } from './analytics.ts';
import { benefitRoutes } from './benefits.ts';
import { cartRoutes } from './carts.ts';
import { chatRoutes } from './chat.ts';
import { engagementRoutes } from './engagement.ts';
import { orderRoutes } from './orders.ts';
import { outsideRoutes } from './outside.ts';
import { paymentRoutes } from './payments.ts';
import { placeRoutes } from './places.ts';
import { productRoutes } from './products.ts';

export const routes: Route[] = [
  ...accountRoutes,
  ...addressRoutes,
  ...placeRoutes,
  ...productRoutes,
  ...cartRoutes,
  ...orderRoutes,
  ...benefitRoutes,
  ...paymentRoutes,
  ...engagementRoutes,
  ...chatRoutes,
  ...analyticsRoutes,
  ...outsideRoutes,
];
