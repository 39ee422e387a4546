/*
 * Finishes a number change: the user's id goes into the path and the code into the body. Both the
 * answer's data and its celular may be absent, so callers must cope with undefined. Failures go
 * straight to handleResponseError, without the translation that requests for a code get.
 */
import type { ApiResponse, Id } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';

export type ConfirmPhoneNumberRequest = { code: string; userId: Id };

/** "55" and 11 digits. */
export type ConfirmedPhoneNumber = { celular?: string };

/** Makes the number that the code was sent to the person's own. */
export const putConfirmPhoneNumberUpdate = ({
  code,
  userId,
}: ConfirmPhoneNumberRequest): Promise<ConfirmedPhoneNumber | undefined> =>
  apiClient
    .put<ApiResponse<ConfirmedPhoneNumber>>(serverPath`/usuarios/${userId}/efetivar-novo-numero`, {
      codigoSeguranca: code,
    })
    .then(({ data }) => data.data)
    .catch(handleResponseError({ methodPath: 'putConfirmPhoneNumberUpdate' }));

/**
 * Options may add callbacks but cannot replace mutationFn, which comes last.
 */
export const usePutConfirmPhoneNumberUpdate = (
  options?: UseMutationOptions<ConfirmedPhoneNumber | undefined, Error, ConfirmPhoneNumberRequest>,
) => useMutation({ ...options, mutationFn: putConfirmPhoneNumberUpdate });
