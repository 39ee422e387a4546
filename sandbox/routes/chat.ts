import type { Route } from '../server/router.ts';

export const chatRoutes: Route[] = [];
