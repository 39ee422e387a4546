import { useEffect, useState } from 'react';
import { withoutNulls } from '@/helpers/withoutNulls';
import { device } from '@/platform/device';
import { type BranchLinkParams, links } from '@/platform/links';
import { push } from '@/platform/push';
import { firstScreen } from '@/services/firstScreen';
import { type RootState, store, useAppSelector } from '@/store';
import { DeeplinkAnalytics } from '../DeeplinkAnalytics';
import { handleLinkEvent } from '../links/handleLinkEvent';
import { onNotificationReceived } from '../links/pushReceived';
import AppNavigator from '../navigators/AppNavigator';
import { followAppState } from './appStateSteps';
import { startCrashReports } from './crashReporting';
import { LogoLoader } from './LogoLoader';
import { requestPushNotificationsPermission } from './requestPushNotificationsPermission';
import { LoginNavigator, runAppNavigator } from './rootNavigators';

/** Loads the next screen's code while the sign-in is on show, so that it opens at once. */
async function preloadInside(): Promise<void> {
  await firstScreen.stands;
  runAppNavigator();
  await import('../navigators/AppNavigator').then(({ preloadAddressChoice }) => preloadAddressChoice());
}

const ROOTS = {
  SPLASH_SCREEN: () => <LogoLoader />,
  LOGIN_NAVIGATOR: () => <LoginNavigator />,
  APP_NAVIGATOR: () => <AppNavigator />,
};

function getWhichNavigatorToRender({ auth }: RootState): keyof typeof ROOTS {
  if (!auth.tokenChecked) return 'SPLASH_SCREEN';
  const isGuestInside = auth.visitanteLogado && Boolean(auth.visitante?.token);
  return auth.usuario?.token || isGuestInside ? 'APP_NAVIGATOR' : 'LOGIN_NAVIGATOR';
}

function startPushes(): void {
  push.promptLocation();
  const answer = device.os === 'android' ? requestPushNotificationsPermission() : push.promptForPushNotifications();
  answer.catch(() => {});
}

export function App() {
  const [deepLink, setDeepLink] = useState<BranchLinkParams>({});
  const navigator = useAppSelector(getWhichNavigatorToRender);

  useEffect(() => {
    startCrashReports();
    const stopFollowingAppState = followAppState(store);
    startPushes();
    push.setNotificationReceivedHandler((notification) => store.dispatch(onNotificationReceived(notification)));
    links.skipCachedEvents();
    const unsubscribeLinks = links.subscribe((received) => {
      const event = withoutNulls(received);
      setDeepLink(event.params ?? {});
      store.dispatch(handleLinkEvent(event));
    });
    return () => {
      unsubscribeLinks();
      push.clearHandlers();
      stopFollowingAppState();
    };
  }, []);

  useEffect(() => {
    // Where this fails, the next screen loads its code itself.
    if (navigator === 'LOGIN_NAVIGATOR') preloadInside().catch(() => {});
  }, [navigator]);

  const Root = ROOTS[navigator];
  return (
    <>
      <DeeplinkAnalytics deeplink={deepLink} />
      <Root />
    </>
  );
}
