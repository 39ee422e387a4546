import { ENV, ONE_SIGNAL_DEVSTAGEPROD_APP_ID } from '@/config/constants';
import { push } from '@/platform/push';
import { askAheadForHomeSwitches } from '@/services/requests/remoteSwitch';
import { localStorageItems } from '@/services/storage';
import { store } from '@/store';
import { verificarAuth } from '@/store/actions/authActions';
import { connectServices } from './connectServices';
import { startLateServices } from './lateServices';
import { AppNavigator, LoginNavigator } from './rootNavigators';

let firstCheck: Promise<void> | undefined;

/** Looks at the stored session, or waits for the look that the start took at it. */
export const checkSession = (): Promise<void> => firstCheck ?? store.dispatch(verificarAuth());

/** The next screen's code, and what decides on its blocks, come while the server still looks at the session. */
async function askAhead(): Promise<void> {
  const token = await localStorageItems.token.get();
  if (token) askAheadForHomeSwitches(ENV);
  await (token ? AppNavigator : LoginNavigator).preload();
}

/** What the first screen waits for sets out before anything is drawn. */
export function setOut(): void {
  // The failure of the very first request already has its notice.
  connectServices(store);
  startLateServices();
  // Without its app id the push service refuses every other call, that which names the person among them.
  push.setAppId(ONE_SIGNAL_DEVSTAGEPROD_APP_ID);
  // A developer chooses the server first.
  if (ENV === 'DEV') return;
  firstCheck = store.dispatch(verificarAuth()).finally(() => {
    firstCheck = undefined;
  });
  // Whoever needs it asks again.
  askAhead().catch(() => {});
}
