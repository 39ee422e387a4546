import type { Route } from '../server/router.ts';

export const analyticsRoutes: Route[] = [];
