import axios from 'axios';
import { getApiUrl } from '@/config/apiAddress';
import { APP_VERSION } from '@/config/environment';

/** Milliseconds, on both clients. */
export const BASE_REQUEST_TIMEOUT = 25000;

/** What both clients send with. */
export const REQUEST_DEFAULTS = {
  // Half an answer, or the page of a public network, is a failure: passed on as text it would count as an empty reply.
  responseType: 'json',
  transitional: { silentJSONParsing: false },
  // The server knows people by their token. Looking for its cookie first, a browser would hold back every request.
  withXSRFToken: false,
} as const;

/** The bare client, apart from its setters, because the failure routing looks at it. Take `apiClient` from `./apiClient`. */
export const apiClientInstance = axios.create({
  ...REQUEST_DEFAULTS,
  baseURL: getApiUrl(),
  timeout: BASE_REQUEST_TIMEOUT,
  headers: { common: { appVersion: APP_VERSION } },
});
