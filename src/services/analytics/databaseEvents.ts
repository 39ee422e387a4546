import { Requests } from '@/services/requests';

/** Records an event at the marketplace's server. Nobody waits for the answer, and a lost record is not sent again. */
export function registerEventOnDatabase(event: string, data?: object): void {
  Requests.registerAnalytic(event, data).catch(() => {});
}
