/*
 * Repeats the code of a number change for a user known by id. Unlike the request for a sign-in
 * code, it passes no headers of its own. translateCodeFailure throws in either case, translated or
 * not, so handleResponseError still gets to see the failure.
 */
import type { ApiResponse, Id } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import { translateCodeFailure } from './translateCodeFailure';

export type ResendUpdateNumberCodeRequest = {
  /** "55" and the number's digits. */
  phoneNumber: string;
  userId: Id;
};

/** Has the code of a number change sent once more. */
export const getResendUpdateNumberCode = ({ phoneNumber, userId }: ResendUpdateNumberCodeRequest): Promise<unknown> =>
  apiClient
    .get<ApiResponse>(serverPath`/usuarios/${userId}/reenvia-codigo-mudanca-numero/${phoneNumber}`)
    .then(({ data }) => data.data)
    .catch(translateCodeFailure)
    .catch(handleResponseError({ methodPath: 'getResendUpdateNumberCode' }));

/**
 * The caller's options are spread first, so mutationFn stays this request.
 */
export const useGetResendUpdateNumberCode = (
  options?: UseMutationOptions<unknown, Error, ResendUpdateNumberCodeRequest>,
) => useMutation({ ...options, mutationFn: getResendUpdateNumberCode });
