import { act, renderHook } from '@testing-library/react-native';
import { inApp } from '@/testing/inApp';
import { useGetFidelityCardList } from './fidelityCards';

test('a guest who pulls the list down asks the server nothing', async () => {
  const send = jest.spyOn(XMLHttpRequest.prototype, 'send');
  const { result } = renderHook(() => useGetFidelityCardList({ userId: undefined, status: 'COMPLETED' }), inApp());
  await act(async () => result.current.refresh());
  expect(send).not.toHaveBeenCalled();
  expect(result.current).toMatchObject({ cards: [], isLoading: false, isError: false });
});
