import { apiClientInstance } from './apiClientInstance';
import { dropReplies } from './client';
import { handleInterceptResponseError, handleInterceptResponseSuccess } from './failureRouting';
import { HttpClientAdapter } from './HttpClientAdapter';
import { forgetChanges } from './lostReply';

export { BASE_REQUEST_TIMEOUT } from './apiClientInstance';

/** The client of the features' own queries. It yields whole replies and fails on a body that carries `errors`. */
export const apiClient = apiClientInstance;

apiClient.interceptResponse(handleInterceptResponseSuccess, handleInterceptResponseError);

const { headers: sharedHeaders } = apiClient;

export function setApiClientBaseUrl(address: string): void {
  apiClient.baseURL = address;
}

export function setApiClientBearerToken(token: string): void {
  sharedHeaders.Authorization = `Bearer ${token}`;
}

/** Sets it on both clients. */
export function setApiClientUserId(id: string): void {
  sharedHeaders['user-id'] = id;
  HttpClientAdapter.getInstance().setHttpClientUserID(id);
}

/** For a log-out: from here on neither client sends anything in that person's name, nor hands them an answer. */
export function clearSessionHeaders(): void {
  dropReplies();
  forgetChanges();
  delete sharedHeaders.Authorization;
  delete sharedHeaders['user-id'];
  const adapter = HttpClientAdapter.getInstance();
  adapter.setBaseUrl(adapter.getConfiguration().baseURL);
}
