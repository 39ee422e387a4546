import axios from 'axios';
import { getApiUrl } from '@/config/apiAddress';
import { APP_VERSION } from '@/config/environment';

/** Milliseconds, on both clients. */
export const BASE_REQUEST_TIMEOUT = 25000;

/** Half an answer, or the page of a public network, is a failure: passed on as text it would count as an empty reply. */
export const READABLE_REPLIES = { responseType: 'json', transitional: { silentJSONParsing: false } } as const;

/** The bare client, apart from its setters, because the failure routing looks at it. Take `apiClient` from `./apiClient`. */
export const apiClientInstance = axios.create({
  ...READABLE_REPLIES,
  baseURL: getApiUrl(),
  timeout: BASE_REQUEST_TIMEOUT,
  headers: { common: { appVersion: APP_VERSION } },
});
