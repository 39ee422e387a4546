/*
 * Posts a location to the server and passes the body of the reply on as `unknown`, so callers
 * can't build on its shape.
 */
import type { ApiResponse, LocateRequest } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';

/** Tells the marketplace where people want it. */
export const postUserLocationAnalytic = (location: LocateRequest): Promise<unknown> =>
  apiClient
    .post<ApiResponse>('/usuarios/locate', location)
    .then(({ data }) => data)
    .catch(handleResponseError({ methodPath: 'postUserLocationAnalytic' }));

/**
 * The function is set after the options, so a caller can add callbacks but not replace the
 * request.
 */
export const usePostUserLocationAnalytic = (options?: UseMutationOptions<unknown, Error, LocateRequest>) =>
  useMutation({ ...options, mutationFn: postUserLocationAnalytic });
