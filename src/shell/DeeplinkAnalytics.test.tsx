import { act, render, waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { pause } from '@/services/inTime';
import { setClientsToken } from '@/store/actions/auth/clientHeaders';
import { AUTH_ACTIONS } from '@/store/actionTypes';
import { inApp } from '@/testing/inApp';
import { openMarketplace, openStore } from '@/testing/marketplace';
import { DeeplinkAnalytics } from './DeeplinkAnalytics';

test('a link is recorded once, as soon as there is a token', async () => {
  const marketplace = await openMarketplace();
  const store = openStore();
  phone.records.analytics = [];
  const draw = (deeplink?: Record<string, string>) => <DeeplinkAnalytics deeplink={deeplink} />;
  const link = { '~channel': 'instagram', $og_title: 'Cantina', placeId: 'b1', code: 'secret' };
  const visit = { utm_source: 'instagram', ogTitle: 'Cantina', placeId: 'b1' };
  const kept = () => marketplace.log.list({ path: '/analytics/app' }).map(({ body }) => body);

  const { rerender } = render(draw(), inApp(store));
  rerender(draw(link));
  expect(phone.records.analytics).toEqual([]);

  setClientsToken('guest-1');
  act(() => void store.dispatch({ type: AUTH_ACTIONS.SET_VISITANTE, payload: { token: 'guest-1' } }));
  await waitFor(() => expect(kept()).toHaveLength(1));
  rerender(draw({ ...link, placeId: 'b2' }));
  await pause(50);

  expect(phone.records.analytics).toEqual([
    { service: 'firebase', kind: 'event', name: 'visit_deeplink', params: visit },
  ]);
  expect(kept()).toEqual([{ event: 'USER_CLICKED_ON_DEEPLINK', data: { ...visit, isTrackEvent: true } }]);
  await marketplace.close();
});
