import type { CdnImage } from '../../src/records/common';
import { json, ok, type Route } from '../server/router.ts';

/** Takes a record and keeps nothing: the log of requests shows it. Some are sent before there is any token. */
const noted = (method: Route['method'], path: string): Route => ({
  method,
  path,
  access: 'optional',
  handle: () => ok(),
});

const DEFAULT_AVATAR: CdnImage = { publicId: 'tarvodelivery/default/avatar', version: 1 };

export const analyticsRoutes: Route[] = [
  noted('POST', '/analytics/app'),
  noted('POST', '/analytics/app/log-error'),
  noted('POST', '/analytics/registra-place-show/:placeId'),
  noted('POST', '/analytics/ligar-para-place/:placeId'),
  noted('POST', '/analytics/chat-pedido/:orderId'),
  noted('POST', '/analytics/register-external-help-chat/:orderId'),
  noted('GET', '/analytics/visitante-entrada-app'),
  noted('POST', '/analytics/app/update-app-version'),
  { method: 'GET', path: '/util/img-default/avatar', access: 'optional', handle: () => json(DEFAULT_AVATAR) },
];
