import { useEffect } from 'react';
import { FailsAlone } from '@/_components/failsAlone';
import { lazyScreen } from '@/_components/lazyScreen';
import { FinalizingViews } from '@/_features/cart/finalizing/lazyViews';
import { firstScreen } from '@/services/firstScreen';
import { type RootState, useAppDispatch, useAppSelector } from '@/store';
import { NOTIFICATION_SCREENS, type NotificationScreen } from '@/store/slices/notification';
import { closeFailedFinalization, closeFailedNotice } from './failedNotices';

const SCREENS = NOTIFICATION_SCREENS;

const Overlay = lazyScreen(() => import('./Overlay'), 'Overlay', null);

function selectOverlay({ notification }: RootState): NotificationScreen {
  const { networkError, apiConnectionError, avisoManutencao, screen } = notification;
  if (networkError) return SCREENS.NETWORK_ERROR;
  if (apiConnectionError) return avisoManutencao ? SCREENS.MANUTENCAO : SCREENS.API_CONNECTION_ERROR;
  return screen;
}

/** What the app has to say above every screen, one thing at a time. */
export function Notification() {
  const dispatch = useAppDispatch();
  const overlay = useAppSelector(selectOverlay);
  const isOrdering = useAppSelector(({ notification }) => notification.finalizingScreen !== '');
  useEffect(() => {
    // A browser could not load the notice of a lost connection once the connection is lost.
    firstScreen.stands.then(Overlay.preload);
  }, []);
  return (
    <>
      {isOrdering && (
        <FailsAlone onFailure={() => dispatch(closeFailedFinalization())}>
          <FinalizingViews />
        </FailsAlone>
      )}
      {overlay && (
        <FailsAlone subject={overlay} onFailure={() => dispatch(closeFailedNotice(overlay))}>
          <Overlay name={overlay} />
        </FailsAlone>
      )}
    </>
  );
}

Notification.SCREENS = SCREENS;
