import { Requests } from '@/services/requests';

/** Nobody waits for the answer, and a record that is lost stays lost. */
export function registerEventOnDatabase(event: string, data?: object): void {
  Requests.registerAnalytic(event, data).catch(() => {});
}
