import { tracking } from '@/platform/tracking';

/** Asked again at each send, since the answer can change in the phone's settings; "unavailable" means that there is nothing to allow. */
export async function getIsAuthorizedToSendAnalytics(): Promise<boolean> {
  const status = await tracking.getStatus();
  return status === 'authorized' || status === 'unavailable';
}
