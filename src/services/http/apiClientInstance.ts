import axios from 'axios';
import { APP_VERSION, getApiUrl } from '@/config/environment';

/** Milliseconds, on both clients. */
export const BASE_REQUEST_TIMEOUT = 25000;

/** The bare client, apart from its setters, because the failure routing looks at it. Take `apiClient` from `./apiClient`. */
export const apiClientInstance = axios.create({
  baseURL: getApiUrl(),
  timeout: BASE_REQUEST_TIMEOUT,
  headers: { common: { appVersion: APP_VERSION } },
});
