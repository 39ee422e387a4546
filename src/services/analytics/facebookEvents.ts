/*
 * Sends events to Facebook once the tracking permission has been confirmed. Purchases and
 * registrations start their check immediately; sendFacebookAnalytics defers the same path to a
 * quiet moment.
 */
import { type AnalyticsParams, facebookEvents } from '@/platform/analytics';
import { sendAnalytics } from './sendAnalytics';
import { callService } from './serviceCalls';
import { getIsAuthorizedToSendAnalytics } from './trackingPermission';

export const FACEBOOK_EVENTS = { ADD_TO_CART: 'Adicionar ao carrinho' } as const;

async function logFacebookEvent(event: string, params?: AnalyticsParams): Promise<void> {
  // Permission is settled before the call is queued, so a held event is not checked again on
  // release.
  if (await getIsAuthorizedToSendAnalytics()) callService(() => facebookEvents.logEvent(event, params));
}

export const sendFacebookAnalytics = (event: string, params: AnalyticsParams = {}): Promise<void> =>
  sendAnalytics({ name: 'logFacebookEvent', run: () => logFacebookEvent(event, params) });

export const facebookRegisterPurchase = (contentId: string, value: number): Promise<void> =>
  logFacebookEvent('Comprar', { content_id: contentId, currency: value });

export const facebookRegisterCompletedRecord = (): Promise<void> => logFacebookEvent('Registro');
