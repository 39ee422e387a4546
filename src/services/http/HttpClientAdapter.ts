import axios, { type AxiosError, type AxiosResponse, type RawAxiosRequestHeaders } from 'axios';
import { getApiUrl } from '@/config/apiAddress';
import { appVersion } from '@/config/appVersion';
import { BASE_REQUEST_TIMEOUT, REQUEST_DEFAULTS } from './apiClientInstance';

type RequestConfiguration = {
  baseURL: string | undefined;
  timeout: number;
  headers: RawAxiosRequestHeaders;
};

/** A member given here replaces the configured one whole: own `headers` go out without the app's. */
export type RequestOptions = Partial<RequestConfiguration> & {
  /** The caller acts on a refused token itself: nobody is signed out for it. */
  isTokenCheck?: boolean;
  /** The caller finds out, and says, what became of a request without a reply: no notice does. */
  isLossTold?: boolean;
};

/**
 * The client behind `Requests`. It sends through the HTTP library's shared default client, which nothing else may use:
 * the handlers of `interceptResponse` act on all that passes there.
 */
export class HttpClientAdapter {
  private static instance: HttpClientAdapter | undefined;
  private static configuration: RequestConfiguration;

  readonly REQUEST_TIMEOUT = BASE_REQUEST_TIMEOUT;

  constructor() {
    if (HttpClientAdapter.instance) {
      throw new Error('HttpClientAdapter exists already: use HttpClientAdapter.getInstance()');
    }
    HttpClientAdapter.instance = this;
    this.setBaseUrl(getApiUrl());
  }

  static getInstance(): HttpClientAdapter {
    return HttpClientAdapter.instance ?? new HttpClientAdapter();
  }

  /** What the next request is sent with. */
  getConfiguration(): Readonly<RequestConfiguration> {
    return HttpClientAdapter.configuration;
  }

  /** Forgets the token and the person too. */
  setBaseUrl(baseURL: string | undefined): void {
    HttpClientAdapter.configuration = { baseURL, timeout: this.REQUEST_TIMEOUT, headers: { appVersion } };
  }

  /** Forgets the person that a token before this one belonged to. */
  setBearerToken(token: string): void {
    HttpClientAdapter.configuration = {
      ...HttpClientAdapter.configuration,
      headers: { appVersion, Authorization: `Bearer ${token}` },
    };
  }

  setHttpClientUserID(id: string): void {
    const { headers } = HttpClientAdapter.configuration;
    HttpClientAdapter.configuration = { ...HttpClientAdapter.configuration, headers: { ...headers, 'user-id': id } };
  }

  /** Each call adds one more pair, and every reply passes them all. */
  interceptResponse(
    handleReply: (reply: AxiosResponse) => unknown,
    handleFailure: (failure: AxiosError) => unknown,
  ): void {
    axios.interceptors.response.use(handleReply as (reply: AxiosResponse) => AxiosResponse, handleFailure);
  }

  get<Body>(path: string, options?: RequestOptions): Promise<Body> {
    return this.send('get', path, undefined, options);
  }

  delete<Body>(path: string, options?: RequestOptions): Promise<Body> {
    return this.send('delete', path, undefined, options);
  }

  post<Body>(path: string, body?: unknown, options?: RequestOptions): Promise<Body> {
    return this.send('post', path, body, options);
  }

  put<Body>(path: string, body?: unknown, options?: RequestOptions): Promise<Body> {
    return this.send('put', path, body, options);
  }

  /** The reply handlers make the body of the reply. */
  private send<Body>(method: string, url: string, data: unknown, options?: RequestOptions): Promise<Body> {
    return axios.request({
      ...REQUEST_DEFAULTS,
      ...HttpClientAdapter.configuration,
      ...options,
      method,
      url,
      data,
    }) as Promise<Body>;
  }
}
