import { Modal } from 'react-native';
import { UpdateAppModal } from '@/_features/appUpdate';
import { type RootState, useAppDispatch, useAppSelector } from '@/store';
import { closeApiConnectionError, closeWithoutNetwork } from '@/store/actions/noticeActions';
import { NOTIFICATION_SCREENS, type NotificationScreen } from '@/store/slices/notification';
import { ConnectionErrorNotice } from './ConnectionErrorNotice';
import { DoYouWantToVisitDeepLink } from './DoYouWantToVisitDeepLink';
import { GeneralErrorModal } from './GeneralErrorModal';
import { GeneralSuccessModal } from './GeneralSuccessModal';
import { InConstructionNotice } from './InConstructionNotice';
import { KnowMoreModal } from './KnowMoreModal';
import { LoginNecessaryToOpenDeepLink } from './LoginNecessaryToOpenDeepLink';
import { MaintenanceNotice } from './MaintenanceNotice';
import { NewPhoneNumberNotice } from './NewPhoneNumberNotice';
import { OfflineNotice } from './OfflineNotice';
import { PlaceNotFoundNotice } from './PlaceNotFoundNotice';
import { PlaceOpeningCover } from './PlaceOpeningCover';

const SCREENS = NOTIFICATION_SCREENS;

/** Overlays that bring a window of their own. */
const DIALOGS: Partial<Record<NotificationScreen, React.ReactElement>> = {
  [SCREENS.GENERAL_ERROR_MODAL]: <GeneralErrorModal />,
  [SCREENS.CART_LIST_MODAL]: <InConstructionNotice />,
  [SCREENS.ORDER_HAS_SUGGESTIONS]: <InConstructionNotice />,
  [SCREENS.CARRINHO_DIFF]: <InConstructionNotice />,
};

/** The finalisation of an order is drawn by the cart screen: its names stand in neither table. */
const OVERLAYS: Partial<Record<NotificationScreen, React.ReactElement>> = {
  [SCREENS.NETWORK_ERROR]: <OfflineNotice />,
  [SCREENS.API_CONNECTION_ERROR]: <ConnectionErrorNotice />,
  [SCREENS.MANUTENCAO]: <MaintenanceNotice />,
  [SCREENS.GENERAL_SUCCESS_MODAL]: <GeneralSuccessModal />,
  [SCREENS.KNOW_MORE_CASHBACK_MODAL]: <KnowMoreModal knowMoreTopic={SCREENS.KNOW_MORE_CASHBACK_MODAL} />,
  [SCREENS.MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK]: <DoYouWantToVisitDeepLink />,
  [SCREENS.LOGIN_NECESSARY_TO_OPEN_DEEP_LINK]: <LoginNecessaryToOpenDeepLink />,
  [SCREENS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL]: <PlaceOpeningCover />,
  [SCREENS.BRANCH_PLACE_NAO_ACHADO]: <PlaceNotFoundNotice />,
  [SCREENS.NEW_PHONE_NUMBER_SUCCESS_MODAL]: <NewPhoneNumberNotice />,
  [SCREENS.MUST_UPDATE_APP_MODAL]: <UpdateAppModal />,
};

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
  const { networkError, apiConnectionError } = useAppSelector(({ notification }) => notification);

  const closeNotification = () => {
    if (networkError) dispatch(closeWithoutNetwork());
    else if (apiConnectionError) dispatch(closeApiConnectionError());
  };

  const dialog = DIALOGS[overlay];
  if (dialog) return dialog;
  const content = OVERLAYS[overlay];
  if (!content) return null;
  return (
    <Modal transparent statusBarTranslucent visible animationType="fade" onRequestClose={closeNotification}>
      {content}
    </Modal>
  );
}

Notification.SCREENS = NOTIFICATION_SCREENS;
