import type { ApiResponse, Id, NupayRefreshTokenRequest } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const nupayRequests = {
  /** `code` and `state` as the bank's authorisation page returned them. */
  putNupayRefreshToken: ({ userId, code, state }: NupayRefreshTokenRequest) =>
    client().put<ApiResponse>('/session/oauth2/nupay/refresh-token', { userId, code, state }, { isLossTold: true }),

  putDeleteNupayPreAuthorization: (userId: Id) =>
    client().put<ApiResponse>(serverPath`/session/oauth2/nupay/pre-authorization?userId=${userId}`),
};
