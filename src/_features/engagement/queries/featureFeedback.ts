/*
 * Posts an answer about a feature and offers this as a mutation hook that yields a boolean.
 */
import type { ApiResponse, FeatureFeedbackAnswer } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** Resolves to whether the server has kept the answer. */
async function postFeatureFeedback(answer: FeatureFeedbackAnswer): Promise<boolean> {
  const { data } = await apiClient
    .post<ApiResponse>('/api/metric/feature-feedback', answer)
    .catch(handleResponseError({ methodPath: 'postFeatureFeedback' }));
  // Only a literal true counts, so a reply without a body or without the field gives false.
  return data?.r === true;
}

/**
 * The caller's options come last and win over the ones set here.
 */
export const usePostFeatureFeedback = (options: UseMutationOptions<boolean, Error, FeatureFeedbackAnswer> = {}) =>
  useMutation({ mutationFn: postFeatureFeedback, ...options });
