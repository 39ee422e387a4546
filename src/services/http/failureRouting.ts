import { type AxiosError, AxiosHeaders, type AxiosResponse, isCancel } from 'axios';
import type { ApiResponse } from '@/records';
import { apiClientInstance } from './apiClientInstance';
import { getFailureHandlers } from './failureHandlers';
import { HttpClientAdapter, type RequestOptions } from './HttpClientAdapter';

export { setFailureHandlers } from './failureHandlers';

const FAILURE_WITHOUT_TEXT = 'Ocorreu um erro na sua solicitação.';
const OFFLINE_TYPES = ['none', 'unknown'];
const ABSOLUTE_ADDRESS = /^([a-z][a-z\d+.-]*:)?\/\//i;

/** What a client sends with now; a request in flight may still carry an older token or address. */
type ClientState = { baseURL?: string; authorization: unknown };

const withLastSlash = (address = '') => address.replace(/\/*$/, '/');

/** A request with an address of its own, like the one that takes a card's number to its provider, says nothing about the session. */
function hasOwnAddress({ config }: AxiosError, { baseURL }: ClientState): boolean {
  if (!config) return false;
  if (config.url && ABSOLUTE_ADDRESS.test(config.url)) return !config.url.startsWith(withLastSlash(baseURL));
  return config.baseURL !== baseURL;
}

/** Only a refusal of the token that the client holds now ends the session: not one of an earlier token, or of none. */
function endsSession({ config, response }: AxiosError, { authorization }: ClientState): boolean {
  if (response?.status !== 401 && response?.status !== 403) return false;
  if ((config as RequestOptions | undefined)?.isTokenCheck) return false;
  return Boolean(authorization) && new AxiosHeaders(config?.headers).get('Authorization') === authorization;
}

function routeFailure(failure: AxiosError, client: ClientState): void {
  if (isCancel(failure) || hasOwnAddress(failure, client)) return;
  const { config, message, response } = failure;
  const headers = new AxiosHeaders(config?.headers);
  const handlers = getFailureHandlers();
  if (response && message !== 'Network Error') {
    if (endsSession(failure, client)) handlers.logOut();
    if (response.status === 503) handlers.avisoManutencao();
  } else if ((config as RequestOptions | undefined)?.isLossTold) {
    return;
  } else if (OFFLINE_TYPES.includes(handlers.getConnectionType() ?? '')) {
    handlers.withoutNetwork();
  } else if (config?.url && String(headers.get('noHandler')) !== 'true') {
    handlers.apiConnectionError();
  }
}

/** `apiClient`: the mere presence of `errors`, an empty list included, is a failure. */
export function handleInterceptResponseSuccess(reply: AxiosResponse): Promise<AxiosResponse> {
  const body = reply.data as Partial<ApiResponse> | null | undefined;
  if (!body?.errors) return Promise.resolve(reply);
  return Promise.reject(new Error(body.message || body.errors.join(' - ') || FAILURE_WITHOUT_TEXT));
}

/** `apiClient`: signs out or opens a notice where the failure asks for it, and always passes the failure on. */
export function handleInterceptResponseError(failure: AxiosError): Promise<never> {
  const { baseURL, headers } = apiClientInstance.defaults;
  routeFailure(failure, { baseURL, authorization: headers.common.Authorization });
  return Promise.reject(failure);
}

/** `HttpClientAdapter`: callers get the body alone and test the envelope themselves. */
export function handleAdapterResponseSuccess({ data }: AxiosResponse): unknown {
  return data === '' ? undefined : data;
}

/** `HttpClientAdapter`: the same routing. */
export function handleAdapterResponseError(failure: AxiosError): Promise<never> {
  const { baseURL, headers } = HttpClientAdapter.getInstance().getConfiguration();
  routeFailure(failure, { baseURL, authorization: headers.Authorization });
  return Promise.reject(failure);
}
