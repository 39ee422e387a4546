import { getApiUrl } from '@/config/apiAddress';
import { APP_VERSION } from '@/config/environment';
import { HttpClient, type Reply, type RequestConfiguration } from './client';

/** Milliseconds, on both clients. */
export const BASE_REQUEST_TIMEOUT = 25000;

/** Yields whole replies. A call's own headers replace only their namesakes. */
class ApiClient extends HttpClient {
  baseURL: string | undefined = getApiUrl();
  readonly headers: Record<string, string> = { appVersion: APP_VERSION };

  get<Body>(url: string, options?: RequestConfiguration): Promise<Reply<Body>> {
    return this.send('GET', url, undefined, options);
  }

  delete<Body>(url: string, options?: RequestConfiguration): Promise<Reply<Body>> {
    return this.send('DELETE', url, undefined, options);
  }

  post<Body>(url: string, data?: unknown, options?: RequestConfiguration): Promise<Reply<Body>> {
    return this.send('POST', url, data, options);
  }

  put<Body>(url: string, data?: unknown, options?: RequestConfiguration): Promise<Reply<Body>> {
    return this.send('PUT', url, data, options);
  }

  private send<Body>(method: string, url: string, data: unknown, options?: RequestConfiguration): Promise<Reply<Body>> {
    const headers = { ...this.headers, ...options?.headers };
    const { baseURL } = this;
    const request = { baseURL, timeout: BASE_REQUEST_TIMEOUT, ...options, headers, method, url, data };
    return this.request(request) as Promise<Reply<Body>>;
  }
}

/**
 * For the routing of failures, which `./apiClient` imports and which needs the client too. Everybody else takes
 * `apiClient` from there.
 */
export const apiClientInstance = new ApiClient();
