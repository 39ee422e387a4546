import type { ApiResponse } from '@/records';
import { apiClientInstance } from './apiClientInstance';
import { ABSOLUTE_ADDRESS, type Reply, type RequestFailure } from './client';
import { getFailureHandlers } from './failureHandlers';
import { HttpClientAdapter, type RequestOptions } from './HttpClientAdapter';
import { isChangeUnderWay } from './lostReply';

export { setFailureHandlers } from './failureHandlers';

const FAILURE_WITHOUT_TEXT = 'Ocorreu um erro na sua solicitação.';
const OFFLINE_TYPES = ['none', 'unknown'];

/** What a client sends with now; a request in flight may still carry an older token or address. */
type ClientState = { baseURL?: string; authorization: unknown };

const withLastSlash = (address = '') => address.replace(/\/*$/, '/');

/** A request with an address of its own, like the one that takes a card's number to its provider, says nothing about the session. */
function hasOwnAddress({ config }: RequestFailure, { baseURL }: ClientState): boolean {
  if (ABSOLUTE_ADDRESS.test(config.url)) return !config.url.startsWith(withLastSlash(baseURL));
  return config.baseURL !== baseURL;
}

/** Only a refusal of the token that the client holds now ends the session: not one of an earlier token, or of none. */
function endsSession({ config, response }: RequestFailure, { authorization }: ClientState): boolean {
  if (response?.status !== 401 && response?.status !== 403) return false;
  if ((config as RequestOptions).isTokenCheck) return false;
  return Boolean(authorization) && config.headers?.Authorization === authorization;
}

function routeFailure(failure: RequestFailure, client: ClientState): void {
  if (hasOwnAddress(failure, client)) return;
  const { config, message, response } = failure;
  const handlers = getFailureHandlers();
  if (response && message !== 'Network Error') {
    if (endsSession(failure, client)) handlers.logOut();
    if (response.status === 503 && !(config as RequestOptions).isBusyTold) handlers.avisoManutencao();
  } else if ((config as RequestOptions).isLossTold || isChangeUnderWay()) {
    return;
  } else if (OFFLINE_TYPES.includes(handlers.getConnectionType() ?? '')) {
    handlers.withoutNetwork();
  } else if (config.url && String(config.headers?.noHandler) !== 'true') {
    handlers.apiConnectionError();
  }
}

/** `apiClient`: the mere presence of `errors`, an empty list included, is a failure. */
export function handleInterceptResponseSuccess(reply: Reply): Promise<Reply> {
  const body = reply.data as Partial<ApiResponse> | null | undefined;
  if (!body?.errors) return Promise.resolve(reply);
  return Promise.reject(new Error(body.message || body.errors.join(' - ') || FAILURE_WITHOUT_TEXT));
}

/** `apiClient`: signs out or opens a notice where the failure asks for it, and always passes the failure on. */
export function handleInterceptResponseError(failure: RequestFailure): Promise<never> {
  const { baseURL, headers } = apiClientInstance;
  routeFailure(failure, { baseURL, authorization: headers.Authorization });
  return Promise.reject(failure);
}

/** `HttpClientAdapter`: callers get the body alone and test the envelope themselves. */
export function handleAdapterResponseSuccess({ data }: Reply): unknown {
  return data === '' ? undefined : data;
}

/** `HttpClientAdapter`: the same routing. */
export function handleAdapterResponseError(failure: RequestFailure): Promise<never> {
  const { baseURL, headers } = HttpClientAdapter.getInstance().getConfiguration();
  routeFailure(failure, { baseURL, authorization: headers.Authorization });
  return Promise.reject(failure);
}
