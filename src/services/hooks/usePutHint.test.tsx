import { act, renderHook, waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { queryClient } from '@/services/cache';
import { setApiClientBearerToken } from '@/services/http';
import { inApp } from '@/testing/inApp';
import { sharedMarketplace } from '@/testing/marketplace';
import { usePutHint } from '.';

const marketplace = sharedMarketplace();

beforeAll(() => setApiClientBearerToken('user-0001'));
afterAll(() => queryClient.clear());
beforeEach(() => queryClient.clear());

test('a failure is reported under the name given', async () => {
  marketplace.rules.add({ path: '/usuarios/hints', status: 500 });
  const { result } = renderHook(() => usePutHint({}, 'putHintOfHome'), inApp());
  act(() => result.current.mutate({ hasSeenOnboardingFidelityCard: true }));
  await waitFor(() => expect(result.current.isError).toBe(true));
  expect(phone.records.crashReports).toEqual([
    expect.objectContaining({ message: expect.stringContaining('event: putHintOfHome') }),
  ]);
});

test('an answered prompt is kept at the server', async () => {
  const onSuccess = jest.fn();
  const { result } = renderHook(() => usePutHint({ onSuccess }), inApp());
  act(() => result.current.mutate({ hasSeenOnboardingFidelityCard: true }));
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(marketplace.log.list()).toEqual([
    expect.objectContaining({
      method: 'PUT',
      path: '/usuarios/hints',
      body: { hasSeenOnboardingFidelityCard: true },
      status: 200,
    }),
  ]);
});
