/*
 * Asks the server to text a code while signed in only as a guest, and unwraps the inner data of
 * the answer. A failure meets two handlers in a fixed order: translateCodeFailure matches the
 * original message and throws again, and handleResponseError then receives that result.
 */
import type { ApiResponse } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import { asGuest } from './bearer';
import { translateCodeFailure } from './translateCodeFailure';

export type PhoneCodeRequest = {
  /** "55" and the number's digits. */
  phoneNumber: string;
  visitorToken: string;
};

/** Has a sign-in code sent by SMS. */
export const getPhoneCode = ({ phoneNumber, visitorToken }: PhoneCodeRequest): Promise<unknown> =>
  apiClient
    .get<ApiResponse>(serverPath`/usuarios/codigoLogin/${phoneNumber}`, asGuest(visitorToken))
    .then(({ data }) => data.data)
    .catch(translateCodeFailure)
    .catch(handleResponseError({ methodPath: 'getPhoneCode' }));

/**
 * mutationFn stands after the spread, so options cannot replace the request.
 */
export const useGetPhoneCode = (options?: UseMutationOptions<unknown, Error, PhoneCodeRequest>) =>
  useMutation({ ...options, mutationFn: getPhoneCode });
