import { type UseMutationOptions, type UseMutationResult, useMutation as useAnyMutation } from '@tanstack/react-query';
import { useIsOpen } from '../hooks/useIsOpen';

/**
 * `onSuccess` runs only while the screen that has asked is open: whoever has left it goes on with something else. What holds
 * wherever the person is by then, such as a list to be read again, belongs into `mutationFn`.
 */
export function useMutation<Data, Variables = void>({
  onSuccess,
  ...options
}: UseMutationOptions<Data, Error, Variables>): UseMutationResult<Data, Error, Variables> {
  const isOpen = useIsOpen();
  return useAnyMutation({ ...options, onSuccess: (...done) => (isOpen() ? onSuccess?.(...done) : undefined) });
}
