import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { QueryClientProvider, queryClient } from '@/services/cache';
import { useGetFidelityCardList } from './fidelityCards';

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

test('a guest who pulls the list down asks the server nothing', async () => {
  const send = jest.spyOn(XMLHttpRequest.prototype, 'send');
  const { result } = renderHook(() => useGetFidelityCardList({ userId: undefined, status: 'COMPLETED' }), { wrapper });
  await act(async () => result.current.refresh());
  expect(send).not.toHaveBeenCalled();
  expect(result.current).toMatchObject({ cards: [], isLoading: false, isError: false });
});
