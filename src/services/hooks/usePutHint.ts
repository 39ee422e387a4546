import type { ApiResponse, HintsWrite } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

async function putHint(hint: HintsWrite): Promise<unknown> {
  const { data: body } = await apiClient.put<ApiResponse>('/usuarios/hints', hint);
  return body.data;
}

/** Keeps at the server that a person has seen or answered a prompt. A failure is reported under the name given. */
export const usePutHint = (options?: UseMutationOptions<unknown, Error, HintsWrite>, methodPath = 'putHint') =>
  useMutation({
    mutationFn: (hint: HintsWrite) => putHint(hint).catch(handleResponseError({ methodPath })),
    ...options,
  });
