import type { Route } from '../server/router.ts';

export const engagementRoutes: Route[] = [];
