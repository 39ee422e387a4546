import type { ApiResponse, Id, Usuario } from '@/records';
import { type UseMutationOptions, useMutation } from '@/services/cache';
import { optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';

type PhoneCodeRequest = {
  /** "55" and the number's digits. */
  phoneNumber: string;
  visitorToken: string;
};

/** Has a sign-in code sent by SMS. */
export const getPhoneCode = ({ phoneNumber, visitorToken }: PhoneCodeRequest): Promise<unknown> =>
  apiClient
    .get<ApiResponse>(serverPath`/usuarios/codigoLogin/${phoneNumber}`, asGuest(visitorToken))
    .then(({ data }) => optionalDataOf(data))
    .catch(translateCodeFailure)
    .catch(handleResponseError({ methodPath: 'getPhoneCode' }));

export const useGetPhoneCode = (options?: UseMutationOptions<unknown, Error, PhoneCodeRequest>) =>
  useMutation({ ...options, mutationFn: getPhoneCode });

type LoginUserRequest = {
  acceptedPrivacyPolicy: boolean;
  loginCode: string;
  /** "55" and the number's digits. */
  phoneNumber: string;
  visitorToken: string;
};

/** Signs in. The person's record holds the token of their session: an answer without one counts as a failure. */
export const postLoginUser = ({
  acceptedPrivacyPolicy,
  loginCode,
  phoneNumber,
  visitorToken,
}: LoginUserRequest): Promise<Usuario | undefined> =>
  apiClient
    .post<ApiResponse<Usuario>>(
      '/usuarios/login-v2',
      { numeroCelular: phoneNumber, codigoLogin: loginCode, isCientePoliticaPrivacidade: acceptedPrivacyPolicy },
      asGuest(visitorToken),
    )
    .then(({ data }) => optionalDataOf(data))
    .catch(handleResponseError({ methodPath: 'postLoginUser' }));

export const usePostLoginUser = (options?: UseMutationOptions<Usuario | undefined, Error, LoginUserRequest>) =>
  useMutation({ ...options, mutationFn: postLoginUser });

type ResendUpdateNumberCodeRequest = {
  /** "55" and the number's digits. */
  phoneNumber: string;
  userId: Id;
};

/** Has the code of a number change sent once more. */
export const getResendUpdateNumberCode = ({ phoneNumber, userId }: ResendUpdateNumberCodeRequest): Promise<unknown> =>
  apiClient
    .get<ApiResponse>(serverPath`/usuarios/${userId}/reenvia-codigo-mudanca-numero/${phoneNumber}`)
    .then(({ data }) => optionalDataOf(data))
    .catch(translateCodeFailure)
    .catch(handleResponseError({ methodPath: 'getResendUpdateNumberCode' }));

export const useGetResendUpdateNumberCode = (
  options?: UseMutationOptions<unknown, Error, ResendUpdateNumberCodeRequest>,
) => useMutation({ ...options, mutationFn: getResendUpdateNumberCode });

type ConfirmPhoneNumberRequest = { code: string; userId: Id };

/** "55" and 11 digits. */
type ConfirmedPhoneNumber = { celular?: string };

/** Makes the number that the code was sent to the person's own. */
export const putConfirmPhoneNumberUpdate = ({
  code,
  userId,
}: ConfirmPhoneNumberRequest): Promise<ApiResponse<ConfirmedPhoneNumber>> =>
  apiClient
    .put<ApiResponse<ConfirmedPhoneNumber>>(serverPath`/usuarios/${userId}/efetivar-novo-numero`, {
      codigoSeguranca: code,
    })
    .then(({ data }) => ({ r: true, data: optionalDataOf(data) }))
    .catch(handleResponseError({ methodPath: 'putConfirmPhoneNumberUpdate' }));

/** The text of the failure that is good news: a code was sent moments ago, and still counts. */
export const CODE_UNDER_WAY = 'Enviamos um SMS agorinha...Segura aí 😁';

const TRANSLATIONS: [pattern: RegExp, text: string][] = [
  [/inválido/i, 'Número de telefone inválido'],
  [/enviamos|chegando/i, CODE_UNDER_WAY],
];

/** Puts a refused request for a code into words for the person; what has no such words passes unchanged. */
function translateCodeFailure(failure: Error): never {
  const translation = TRANSLATIONS.find(([pattern]) => pattern.test(failure.message));
  throw translation ? new Error(translation[1]) : failure;
}

/** The headers of a request that is sent for a guest, even while the client speaks for a person. */
const asGuest = (visitorToken: string) => ({ headers: { Authorization: `Bearer ${visitorToken}` } });
