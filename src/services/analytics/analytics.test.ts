/*
 * Checks which analytics senders depend on the tracking permission, how held service calls are
 * replayed and how deferred jobs queue. What the services receive is read from
 * phone.records.analytics, and copies meant for the server from the marketplace's request log.
 * Tests that depend on a permission set it before they send anything.
 */
import { waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import type { TrackingStatus } from '@/platform/tracking';
import { pause } from '@/services/inTime';
import { sharedMarketplace } from '@/testing/marketplace';
import {
  AnalyticsAdapter,
  FACEBOOK_EVENTS,
  facebookRegisterCompletedRecord,
  facebookRegisterPurchase,
  holdServiceCalls,
  logFirebaseEvent,
  releaseServiceCalls,
  sendAnalytics,
  sendFacebookAnalytics,
  sendFirebaseAnalytics,
} from '.';

const marketplace = sharedMarketplace();

// Emptied before each test, because the assertions compare the whole record and entries of an
// earlier test would break them.
beforeEach(() => {
  phone.records.analytics = [];
});

const setTracking = (status: TrackingStatus) => (phone.tracking as { set(status: TrackingStatus): void }).set(status);
const sent = () => phone.records.analytics;
const kept = () => marketplace.log.list({ path: '/analytics/app' }).map(({ body }) => body);

/**
 * Awaiting each sender fixes the order of the record, since all of them check the permission
 * asynchronously and the last three are deferred as well.
 */
async function sendEverythingGated() {
  await AnalyticsAdapter.registerEvent('login', { step: 'acesso' });
  await logFirebaseEvent('login');
  await facebookRegisterPurchase('ABC123', 50);
  await facebookRegisterCompletedRecord();
  await sendFacebookAnalytics(FACEBOOK_EVENTS.ADD_TO_CART);
  await sendFirebaseAnalytics({ event: 'view_item', params: { produtoId: 'd1' }, shouldSaveOnDB: true });
  await sendFirebaseAnalytics({ event: 'add_to_cart', params: { produtoId: 'd1' } });
}

test.each(['authorized', 'unavailable'] as const)('tracking "%s": every sender sends', async (status) => {
  setTracking(status);
  await sendEverythingGated();
  const firebase = { service: 'firebase', kind: 'event' };
  const facebook = { service: 'facebook', kind: 'event' };
  expect(sent()).toEqual([
    { ...firebase, name: 'login', params: { step: 'acesso' } },
    { ...firebase, name: 'login' },
    { ...facebook, name: 'Comprar', params: { content_id: 'ABC123', currency: 50 } },
    { ...facebook, name: 'Registro' },
    { ...facebook, name: 'Adicionar ao carrinho', params: {} },
    { ...firebase, name: 'view_item', params: { produtoId: 'd1' } },
    { ...firebase, name: 'add_to_cart', params: { produtoId: 'd1' } },
  ]);
  // Only view_item asks for a server copy, which is stored under its upper-case name; waitFor is
  // needed because nobody awaits that request.
  await waitFor(() => expect(kept()).toEqual([{ event: 'VIEW_ITEM', data: { produtoId: 'd1' } }]));
});

test.each(['denied', 'not-determined', 'restricted'] as const)(
  'tracking "%s": only the open senders send',
  async (status) => {
    setTracking(status);
    await sendEverythingGated();
    AnalyticsAdapter.registerScreenView('home');
    AnalyticsAdapter.trackEvent('Auth Step Viewed', { step: 1 });
    AnalyticsAdapter.trackScreen('home');
    AnalyticsAdapter.identifyUser('ana', { name: 'Ana' });
    AnalyticsAdapter.reset();
    AnalyticsAdapter.registerEventOnDatabase('BANNER_CLICKED');
    // Nothing from sendEverythingGated may appear here. The five open calls reach the services
    // synchronously, so no wait is needed.
    expect(sent()).toEqual([
      { service: 'firebase', kind: 'screen', name: 'home', params: { screen_name: 'home' } },
      { service: 'segment', kind: 'track', name: 'Auth Step Viewed', params: { step: 1 } },
      { service: 'segment', kind: 'screen', name: 'home' },
      { service: 'segment', kind: 'identify', name: 'ana', params: { name: 'Ana' } },
      { service: 'segment', kind: 'reset' },
    ]);
    // A VIEW_ITEM entry here would mean that the copy had ignored the refusal.
    await waitFor(() => expect(kept()).toEqual([{ event: 'BANNER_CLICKED', data: {} }]));
  },
);

test('what is recorded before the services are up reaches them later, in its order', async () => {
  setTracking('authorized');
  holdServiceCalls();
  AnalyticsAdapter.trackScreen('home');
  // Has to be awaited: the event joins the queue only after the permission check, and would
  // otherwise come behind ana.
  await logFirebaseEvent('login');
  AnalyticsAdapter.identifyUser('ana');
  expect(sent()).toEqual([]);
  releaseServiceCalls();
  // Holding has ended, so this call goes straight through and lands fourth.
  AnalyticsAdapter.trackEvent('Place Clicked');
  expect(sent()).toMatchObject([{ name: 'home' }, { name: 'login' }, { name: 'ana' }, { name: 'Place Clicked' }]);
});

test('deferred jobs run one after the other, also after one that fails', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const steps: string[] = [];
  const jobs = [
    sendAnalytics({
      name: 'slow',
      async run() {
        steps.push('slow begins');
        // The pause would let last slip in between the two slow steps if jobs overlapped.
        await pause(20);
        steps.push('slow ends');
      },
    }),
    sendAnalytics({ name: 'broken', run: () => Promise.reject(new Error('broken')) }),
    sendAnalytics({ name: 'last', run: () => void steps.push('last') }),
  ];
  expect(steps).toEqual([]);
  // Resolves only if the promise for broken does not reject, so callers of sendAnalytics need no
  // catch for a failing run.
  await Promise.all(jobs);
  expect(steps).toEqual(['slow begins', 'slow ends', 'last']);
  warn.mockRestore();
});
