import type { CardVerificationRequest, CardVerificationResult } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

const VERIFY = '/usuarios/cards/validate-verification-code';

const putValidateVerificationCode = ({ cardId, cvv }: CardVerificationRequest): Promise<CardVerificationResult> =>
  apiClient
    .put<CardVerificationResult>(VERIFY, { cardId, cvv })
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'putValidateVerificationCode' }));

type Options = UseMutationOptions<CardVerificationResult, Error, CardVerificationRequest>;

export const usePutValidateVerificationCode = (options?: Options) =>
  useMutation({
    mutationFn: putValidateVerificationCode,
    // The cache would keep what was sent for a while, and a security code may not stay anywhere.
    gcTime: 0,
    ...options,
  });
