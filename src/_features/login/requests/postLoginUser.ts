import type { ApiResponse, Usuario } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { asGuest } from './bearer';

export type LoginUserRequest = {
  acceptedPrivacyPolicy: boolean;
  loginCode: string;
  /** "55" and the number's digits. */
  phoneNumber: string;
  visitorToken: string;
};

/** Signs in. The person comes with the token of their session; an answer without one is nothing to go on with. */
export const postLoginUser = ({
  acceptedPrivacyPolicy,
  loginCode,
  phoneNumber,
  visitorToken,
}: LoginUserRequest): Promise<Usuario | null | undefined> =>
  apiClient
    .post<ApiResponse<Usuario | null>>(
      '/usuarios/login-v2',
      { numeroCelular: phoneNumber, codigoLogin: loginCode, isCientePoliticaPrivacidade: acceptedPrivacyPolicy },
      asGuest(visitorToken),
    )
    .then(({ data }) => data.data)
    .catch(handleResponseError({ methodPath: 'postLoginUser' }));

export const usePostLoginUser = (options?: UseMutationOptions<Usuario | null | undefined, Error, LoginUserRequest>) =>
  useMutation({ ...options, mutationFn: postLoginUser });
