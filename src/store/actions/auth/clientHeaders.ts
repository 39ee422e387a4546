import { setApiClientBearerToken } from '@/services/http';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';

/** From now on both clients speak for the person, or the guest, who holds this token. */
export function setClientsToken(token: string): void {
  HttpClientAdapter.getInstance().setBearerToken(token);
  setApiClientBearerToken(token);
}
