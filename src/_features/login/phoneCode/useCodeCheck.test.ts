import { act, renderHook } from '@testing-library/react-native';
import { RequestFailure } from '@/services/http/client';
import { useCodeCheck } from './useCodeCheck';

const config = { method: 'POST', url: '/usuarios/login-v2' };
const LOST = new RequestFailure('Network Error', config);
const REFUSED = new RequestFailure('Código incorreto', config, { status: 422, headers: {}, data: '' });

test.each([
  ['that nobody checked has to be typed again', LOST, '1234', ''],
  ['that nobody checked leaves what was typed since', LOST, '12', '1 2'],
  ['that is wrong stays to be corrected', REFUSED, '1234', '1 2 3 4'],
])('a code %s', (_name, failure, typedMeanwhile, left) => {
  const { result } = renderHook(() => useCodeCheck(() => {}));
  act(() => void result.current.typeCode('1234'));
  act(() => void result.current.typeCode(typedMeanwhile));
  act(() => result.current.outcomes.onRejected(failure, 'incorreto', '1234'));
  expect(result.current.code).toBe(left);
});
