import type { CardVerificationRequest, CardVerificationResult } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { isCardGone, refreshSavedCards } from '../queries/savedCards';

const VERIFY = '/usuarios/cards/validate-verification-code';

const putValidateVerificationCode = ({ cardId, cvv }: CardVerificationRequest): Promise<CardVerificationResult> =>
  apiClient
    .put<CardVerificationResult>(VERIFY, { cardId, cvv })
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'putValidateVerificationCode' }));

/** The app's own answer, beside those of the server. */
export const DELETED = 'DELETED';

/**
 * The server refuses every code of a card that was deleted on another phone. The person's cards tell whether that is
 * so, or the code was wrong.
 */
async function verify(request: CardVerificationRequest): Promise<CardVerificationResult> {
  const reply = await putValidateVerificationCode(request);
  if (reply?.status === 'REJECTED') return (await isCardGone(request.cardId)) ? { status: DELETED } : reply;
  refreshSavedCards();
  return reply;
}

type Options = UseMutationOptions<CardVerificationResult, Error, CardVerificationRequest>;

export const usePutValidateVerificationCode = (options?: Options) =>
  useMutation({
    mutationFn: verify,
    // The cache would keep what was sent for a while, and a security code may not stay anywhere.
    gcTime: 0,
    ...options,
  });
