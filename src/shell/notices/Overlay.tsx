import { type ReactElement, useEffect } from 'react';
import { rememberWindow, WINDOW_TITLE } from '@/_components/modalWindow';
import { UpdateAppModal } from '@/_features/appUpdate/UpdateAppModal';
import { CartDiffNotice } from '@/_features/cart/finalizing/lazyViews';
import { NotificationCartListModal } from '@/_features/cart/openCarts/CartListModal';
import { Window } from '@/platform/window';
import { type AppThunk, useAppDispatch } from '@/store';
import { closeApiConnectionError, closeWithoutNetwork } from '@/store/actions/noticeActions';
import { NOTIFICATION_SCREENS, type NotificationScreen } from '@/store/slices/notification';
import { ConnectionErrorNotice } from './ConnectionErrorNotice';
import { DoYouWantToVisitDeepLink } from './DoYouWantToVisitDeepLink';
import { FadeIn } from './FadeIn';
import { GeneralErrorModal } from './GeneralErrorModal';
import { GeneralSuccessModal } from './GeneralSuccessModal';
import { KnowMoreModal } from './KnowMoreModal';
import { LoginNecessaryToOpenDeepLink } from './LoginNecessaryToOpenDeepLink';
import { MaintenanceNotice } from './MaintenanceNotice';
import { NewPhoneNumberNotice } from './NewPhoneNumberNotice';
import { OfflineNotice } from './OfflineNotice';
import { OrderSuggestionsNotice } from './OrderSuggestionsNotice';
import { PlaceNotFoundNotice } from './PlaceNotFoundNotice';
import { PlaceOpeningCover } from './PlaceOpeningCover';

const SCREENS = NOTIFICATION_SCREENS;

/** Drawn by functions, so that the code of a notice runs when it is first shown. */
type Overlays = Partial<Record<NotificationScreen, () => ReactElement>>;

/** Overlays that bring a window of their own. */
const DIALOGS: Overlays = {
  [SCREENS.GENERAL_ERROR_MODAL]: () => <GeneralErrorModal />,
  [SCREENS.CART_LIST_MODAL]: () => <NotificationCartListModal />,
  [SCREENS.ORDER_HAS_SUGGESTIONS]: () => <OrderSuggestionsNotice />,
  [SCREENS.CARRINHO_DIFF]: () => <CartDiffNotice />,
};

const OVERLAYS: Overlays = {
  [SCREENS.NETWORK_ERROR]: () => <OfflineNotice />,
  [SCREENS.API_CONNECTION_ERROR]: () => <ConnectionErrorNotice />,
  [SCREENS.MANUTENCAO]: () => <MaintenanceNotice />,
  [SCREENS.GENERAL_SUCCESS_MODAL]: () => <GeneralSuccessModal />,
  [SCREENS.KNOW_MORE_CASHBACK_MODAL]: () => <KnowMoreModal knowMoreTopic={SCREENS.KNOW_MORE_CASHBACK_MODAL} />,
  [SCREENS.MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK]: () => <DoYouWantToVisitDeepLink />,
  [SCREENS.LOGIN_NECESSARY_TO_OPEN_DEEP_LINK]: () => <LoginNecessaryToOpenDeepLink />,
  [SCREENS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL]: () => <PlaceOpeningCover />,
  [SCREENS.BRANCH_PLACE_NAO_ACHADO]: () => <PlaceNotFoundNotice />,
  [SCREENS.NEW_PHONE_NUMBER_SUCCESS_MODAL]: () => <NewPhoneNumberNotice />,
  [SCREENS.MUST_UPDATE_APP_MODAL]: () => <UpdateAppModal />,
};

/** The back key closes the notices of a missing connection, and leaves every other overlay as it is. */
const closeOverlay =
  (name: NotificationScreen): AppThunk =>
  (dispatch) => {
    if (name === SCREENS.NETWORK_ERROR) dispatch(closeWithoutNetwork());
    if (name === SCREENS.API_CONNECTION_ERROR) dispatch(closeApiConnectionError());
  };

export function Overlay({ name }: { name: NotificationScreen }) {
  const dispatch = useAppDispatch();
  const content = OVERLAYS[name]?.();
  const isWindowOpen = content !== undefined;
  // Counts as an open window, so that no prompt comes up over it. `closeWindows` leaves it open.
  useEffect(() => (isWindowOpen ? rememberWindow(() => {}) : undefined), [isWindowOpen]);
  if (!content) return DIALOGS[name]?.();
  return (
    <Window
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible
      aria-labelledby={WINDOW_TITLE}
      onRequestClose={() => dispatch(closeOverlay(name))}
    >
      <FadeIn>{content}</FadeIn>
    </Window>
  );
}
