import { getApiUrl } from '@/config/apiAddress';
import { appVersion } from '@/config/appVersion';
import { BASE_REQUEST_TIMEOUT } from './apiClientInstance';
import { HttpClient, type Reply, type RequestConfiguration, type RequestFailure } from './client';

type Configuration = Required<Pick<RequestConfiguration, 'timeout' | 'headers'>> & { baseURL: string | undefined };

/** A member given here replaces the configured one whole: own `headers` go out without the app's. */
export type RequestOptions = RequestConfiguration & {
  /** The caller acts on a refused token itself: nobody is signed out. */
  isTokenCheck?: boolean;
  /** The caller finds out what became of a request without a reply, and tells the person: no notice opens. */
  isLossTold?: boolean;
  /** The caller treats the reply of a server that is too busy (503) like a lost one: no notice tells of maintenance. */
  isBusyTold?: boolean;
};

/**
 * The client behind `Requests`. The handlers of `interceptResponse` act on all that it sends.
 */
export class HttpClientAdapter {
  private static instance: HttpClientAdapter | undefined;
  private static configuration: Configuration;
  private static readonly client = new HttpClient();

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
  getConfiguration(): Readonly<Configuration> {
    return HttpClientAdapter.configuration;
  }

  /** Forgets the token and the person too. */
  setBaseUrl(baseURL: string | undefined): void {
    HttpClientAdapter.configuration = { baseURL, timeout: this.REQUEST_TIMEOUT, headers: { appVersion } };
  }

  /** Also forgets the person whom an earlier token belonged to. */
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
  interceptResponse(handleReply: (reply: Reply) => unknown, handleFailure: (failure: RequestFailure) => unknown): void {
    HttpClientAdapter.client.interceptResponse(handleReply, handleFailure);
  }

  get<Body>(path: string, options?: RequestOptions): Promise<Body> {
    return this.send('GET', path, undefined, options);
  }

  delete<Body>(path: string, options?: RequestOptions): Promise<Body> {
    return this.send('DELETE', path, undefined, options);
  }

  post<Body>(path: string, body?: unknown, options?: RequestOptions): Promise<Body> {
    return this.send('POST', path, body, options);
  }

  put<Body>(path: string, body?: unknown, options?: RequestOptions): Promise<Body> {
    return this.send('PUT', path, body, options);
  }

  /** Resolves to the body, which the reply handlers take out of the reply. */
  private send<Body>(method: string, url: string, data: unknown, options?: RequestOptions): Promise<Body> {
    const request = { ...HttpClientAdapter.configuration, ...options, method, url, data };
    return HttpClientAdapter.client.request(request) as Promise<Body>;
  }
}
