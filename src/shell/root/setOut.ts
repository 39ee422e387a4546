import { askForBenefits, askForHomeBlocks } from '@/_features/home/askForHomeBlocks';
import { ENV, ONE_SIGNAL_DEVSTAGEPROD_APP_ID } from '@/config/constants';
import { network } from '@/platform/network';
import { push } from '@/platform/push';
import { askAheadForHomeSwitches } from '@/services/requests/remoteSwitch';
import { localStorageItems } from '@/services/storage';
import { store } from '@/store';
import { verificarAuth } from '@/store/actions/authActions';
import { connectionTypeChange } from '@/store/actions/systemActions';
import { selectDeliveryAddress } from '@/store/selectors';
import { connectServices } from './connectServices';
import { startLateServices } from './lateServices';

let firstCheck: Promise<void> | undefined;

/** Checks the stored session, unless that has been done. A check that is under way is waited for. */
export async function checkSession(): Promise<void> {
  if (firstCheck) await firstCheck;
  else if (!store.getState().auth.tokenChecked) await store.dispatch(verificarAuth());
}

/** Asks for the switches of the home's blocks while the server still looks at the session. */
async function askAhead(): Promise<void> {
  if (await localStorageItems.token.get()) askAheadForHomeSwitches(ENV);
}

const readHome = () => {
  const state = store.getState();
  return { address: selectDeliveryAddress(state), hasPlaces: state.places.placesList.length > 0 };
};

/**
 * Asks for the home's blocks as soon as the address is known. An effect of the home would only run after everything
 * that a new address causes to be drawn.
 */
function followAddress(): void {
  let known = readHome();
  store.subscribe(() => {
    const before = known;
    known = readHome();
    if (known.address && known.address !== before.address) store.dispatch(askForHomeBlocks());
    if (known.hasPlaces && !before.hasPlaces) store.dispatch(askForBenefits());
  });
}

function followNetwork(): void {
  const report = ({ type }: { type: string }) => void store.dispatch(connectionTypeChange(type.toLowerCase()));
  network.fetch().then(report, () => {});
  network.addEventListener(report);
}

/** Asks for what the first screen waits for, before anything is drawn. */
export function setOut(): void {
  // First of all, so that a failure of the very first request finds its notice, and says that the network is missing.
  connectServices(store);
  followNetwork();
  startLateServices();
  followAddress();
  // Without its app id the push service refuses every other call, that which names the person among them.
  push.setAppId(ONE_SIGNAL_DEVSTAGEPROD_APP_ID);
  // A developer chooses the server first.
  if (ENV === 'DEV') return;
  firstCheck = store.dispatch(verificarAuth()).finally(() => {
    firstCheck = undefined;
  });
  // Where this fails, the home's blocks ask for their switches themselves.
  askAhead().catch(() => {});
}
