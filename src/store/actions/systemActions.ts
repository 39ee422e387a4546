import { push } from '@/platform/push';
import type { Id, PaymentMethodCatalogue, Pedido, Usuario } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { latestOnly } from '@/services/latest';
import { isSignInRoute, ORDERS_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { openPhoneNumber } from '@/services/phoneCalls';
import { Requests } from '@/services/requests';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { SYSTEM_ACTIONS } from '../actionTypes';
import { selectSignedInUsuario } from '../selectors';
import { getEggCampaings } from './eggActions';
import { emailModalMustBeShown } from './navFlags';
import { reloadPedidos } from './orderActions';

export const connectionTypeChange = (type: string) => ({ type: SYSTEM_ACTIONS.CONNECTION_TYPE_CHANGE, payload: type });

export const entrandoEmBackground = () => ({ type: SYSTEM_ACTIONS.ENTRANDO_BACKGROUND, payload: new Date() });

/** Milliseconds after which places have opened or closed. */
const PLACES_OUTDATED_AFTER = 5 * 60_000;

/** For the moment in which the app comes back: whether it was away for so long that what it shows of places may be wrong. */
export const arePlacesOutdated = (): AppThunk<boolean> => (_dispatch, getState) => {
  const { backgroundAt } = getState().system;
  return backgroundAt !== null && Date.now() - backgroundAt.getTime() >= PLACES_OUTDATED_AFTER;
};

/** A person without an e-mail address is asked for it once, and only then for an opinion. */
const askForEmailOrCampaign =
  ({ _id, email }: Usuario): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!email) {
      if (getState().eggLikeDislike.likeOrdDislikeModalIsVisible) return;
      const seen = await localStorageItems.userHasSeenEmailModal.get(_id).catch(() => null);
      if (selectSignedInUsuario(getState())?._id !== _id) return;
      dispatch(emailModalMustBeShown(!seen));
      if (!seen) return;
    }
    await dispatch(getEggCampaings());
  };

/** The app is in front again: what is on show is brought up to date. */
export const entrandoEmForeground = (): AppThunk => (dispatch, getState) => {
  const { nav, location, egg, system } = getState();
  const usuario = selectSignedInUsuario(getState());
  const routeName = nav.screenAtual?.routeName;
  if (!usuario || !routeName || isSignInRoute(routeName)) return;

  if (routeName === Routes.placeLista && location.destinoEntrega && !egg.NPSCampaignModalIsVisible) {
    dispatch(askForEmailOrCampaign(usuario));
  }
  if (routeName === ORDERS_STACK_ROUTES.ORDERS_LIST || system.pedidosScreenHasMounted) dispatch(reloadPedidos());
  // The order's screen may lie below another one, such as the page on which it is paid.
  if (system.actualPedido.codigo) {
    appEventBus.emit(TD_EVENTS.PEDIDO_STATUS_CHANGED, system.actualPedido as Pedido);
  }
  dispatch({ type: SYSTEM_ACTIONS.ENTRANDO_FOREGROUND });
};

/** Stops the pushes to this device. */
export const desvincularOneSignal = (): AppThunk => () => {
  push.disablePush(true).catch(() => {
    // The next sign-in sets it again, by that person's choice.
  });
};

/** Calls a number, or leaves it on the clipboard when the device cannot call. */
export const phoneNumberAction =
  (number: string): AppThunk<Promise<void>> =>
  () =>
    openPhoneNumber(number, '+55');

const catalogueLoads = latestOnly();

const loadFormasPagamento =
  (ask: () => Promise<PaymentMethodCatalogue>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const load = catalogueLoads.begin();
    try {
      const catalogue = await ask();
      if (!load.isCurrent() || !catalogue || 'errors' in catalogue) return;
      dispatch({ type: SYSTEM_ACTIONS.LOAD_FORMAS_PAGAMENTO, payload: catalogue });
    } catch {
      // The catalogue stays.
    }
  };

export const getFormasPagamento = () => loadFormasPagamento(() => Requests.getFormasPagamento());

export const getFormasPagamentoByPlaceId = (placeId: Id) =>
  loadFormasPagamento(() => Requests.getFormasPagamentoDataByPlaceId(placeId));

export const getAvatarDefault = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (getState().system.avatarDefault) return;
  try {
    const avatar = await Requests.getImgAvatarDefault();
    if (avatar?.publicId) dispatch({ type: SYSTEM_ACTIONS.SET_AVATAR_DEFAULT, payload: avatar });
  } catch {
    // Asked for again when somebody enters next.
  }
};

export const actionRegisterEventOnDatabase =
  (event: string, data?: Record<string, unknown>): AppThunk =>
  () =>
    AnalyticsAdapter.registerEventOnDatabase(event, data);
