import { humanizeDay } from '@/helpers';
import { alerts } from '@/platform/alerts';
import { device } from '@/platform/device';
import type {
  CashbackBalance,
  ChosenPaymentMethod,
  Coupon,
  FinalizeCartPayload,
  LatitudeLongitude,
  PlaceRecord,
  WhenProductIsLacking,
} from '@/records';
import { whileSignedIn } from '@/services/http/client';
import { inTime } from '@/services/inTime';
import { Requests } from '@/services/requests';
import { LocalStorageAdapter } from '@/services/storage';
import type { AppThunk } from '@/store';
import { NO_LOCATION_KEY } from '@/store/actions/auth/checkIn';
import { refreshUsuarioData } from '@/store/actions/authActions';
import { loadAvailableBalance } from '@/store/actions/cashbackActions';
import { isCouponLost, removeCouponFromCart } from '@/store/actions/couponActions';
import { sendError } from '@/store/actions/errorActions';
import { getLocation } from '@/store/actions/location/position';
import {
  closeCarrinhoFinalizandoModal,
  diffCarrinhoFinalizandoModal,
  errorCarrinhoFinalizandoModal,
  openCarrinhoFinalizandoDigitalWalletModal,
  openCarrinhoFinalizandoModal,
  passandoCartaoModal,
} from '@/store/actions/notices/finalization';
import { showGeneralErrorModal } from '@/store/actions/notices/overlays';
import { PLACE_ACTIONS } from '@/store/actionTypes';
import { selectSignedInUsuario } from '@/store/selectors';
import { isStillThere } from '@/store/slices/placeCart';
import { type CartOrder, nextPaymentOf } from '../order';
import { changesSince } from './confirmedCart';
import { readCartToSend } from './fate';
import { tellOfGoneCart } from './lostOrder';
import { FAILED, leaveOpen, type Outcome } from './outcomes';
import { payloadOf } from './payload';
import { finalizeCarrinhoRequest } from './sendOrder';

/** Why an order stops before anything was sent. */
export type Stop =
  /** This device has to be shown the card's security code first. */
  | { is: 'cvv' }
  /** The place is closed, and the person knows. */
  | { is: 'closed' }
  /** Name, CPF and e-mail are missing, or the e-mail alone. */
  | { is: 'basicData'; isEmailNeeded: boolean }
  | { is: 'email' };

type Choices = {
  whenProductIsLacking: WhenProductIsLacking;
  fingerprint?: string;
  /** The view of the order under way has to cover the cart from the start, because no dialog of the cart does. */
  isCoverNeeded: boolean;
};

/** The search for a position takes 10 s, and then gives out what it has found so far. */
const POSITION_LIMIT = 11_000;

/** Takes away the view of an order that can't go on. */
const stop =
  <Reason extends Stop | Outcome>(reason: Reason): AppThunk<Reason> =>
  (dispatch) => {
    dispatch(closeCarrinhoFinalizandoModal());
    return reason;
  };

/** Leads a confirmed cart to its order. The caller keeps the cart from being ordered again meanwhile. */
export const finalizeLittlecart =
  (order: CartOrder, choices: Choices): AppThunk<Promise<Stop | Outcome>> =>
  async (dispatch) => {
    const { payment, place, bill } = order;
    try {
      if (bill.total !== 0 && (await isCvvNeeded(payment))) return { is: 'cvv' };
      if (choices.isCoverNeeded) dispatch(showOrderUnderWay(order));
      const isOpen = await dispatch(askWhetherOpen(place));
      if (!isOpen && !(await whileSignedIn(tellClosed(place)))) return dispatch(stop({ is: 'closed' }));
    } catch (failure) {
      const event = `event: CartListScreen().finalizeLittlecart()\n message: ${failure}`;
      dispatch(sendError(event, 81));
      dispatch(showGeneralErrorModal('Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.'));
      return dispatch(stop({ is: 'failed', isCard: false }));
    }
    return dispatch(confirmTransaction(order, choices));
  };

/** The last steps: from here on an order can only lack the person's data. */
const confirmTransaction =
  (order: CartOrder, choices: Choices): AppThunk<Promise<Stop | Outcome>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return dispatch(stop({ is: 'dropped' }));
    const { pagamentoOnline, isDigitalWalletPayment } = order.payment;
    const isOnline = Boolean(pagamentoOnline || isDigitalWalletPayment);
    let payload: FinalizeCartPayload;
    try {
      const hasBasicData = await Requests.getUsuarioPossuiDadosBasicos(usuario._id);
      if (!hasBasicData) return dispatch(stop({ is: 'basicData', isEmailNeeded: isOnline }));

      dispatch(showOrderUnderWay(order));
      const isWithoutPosition = Boolean(await new LocalStorageAdapter().getItem(NO_LOCATION_KEY));
      const [position, refreshed] = await whileSignedIn(
        Promise.all([
          isWithoutPosition ? NOWHERE : findPosition(),
          dispatch(refreshUsuarioData(false, isWithoutPosition ? 'nao' : 'sim')),
        ]),
      );
      if (order.coupon || isOnline) {
        if (!refreshed) throw new Error('The server knows nothing of the person');
        if (!refreshed.email) return dispatch(stop({ is: 'email' }));
      }
      // The cart is read last: a phone may take long to find its position, and the cart may change meanwhile.
      const [cart, hasLostCoupon] = await Promise.all([
        dispatch(readCartToSend(order, usuario._id)),
        // If one of them can't be read, the app goes by what it knows.
        order.coupon && isCouponLost(order.coupon),
        order.bill.cashbackValue && dispatch(loadAvailableBalance()).catch(() => undefined),
      ]);
      if (!isStillThere(order.cart._id, cart)) return dispatch(tellOfGoneCart(order));
      if (hasLostCoupon) dispatch(removeCouponFromCart(order.cart._id));
      const changes = changesSince(order, cart, dispatch(benefitsNow(order)));
      if (changes) {
        // Nothing was spent: the way to pay stays with the cart, and so does a coupon that still counts.
        dispatch(diffCarrinhoFinalizandoModal(changes));
        return { is: 'changed' };
      }
      const { clearSaleSessionId } = getState().auth;
      payload = payloadOf(order, { ...choices, ...position, clearSaleSessionId });
    } catch (failure) {
      const report = JSON.stringify({ carrinho: order.cart._id, usuario: usuario._id });
      dispatch(sendError(`CartListScreen.confirm > ${failure}\n${report}`, 20));
      // An earlier order of this cart may stand all the same.
      const { lost } = getState().places.cartTraces[order.cart._id] ?? {};
      if (lost) return dispatch(leaveOpen(lost));
      dispatch(errorCarrinhoFinalizandoModal(FAILED));
      return { is: 'failed', isCard: false };
    }
    return dispatch(finalizeCarrinhoRequest(order, payload));
  };

const benefitsNow =
  ({ cart, coupon }: CartOrder): AppThunk<{ coupon?: Coupon; balance?: CashbackBalance }> =>
  (_dispatch, getState) => {
    const { couponsAssociatedWithCart: tied } = getState().coupon;
    const isTied = tied.some(({ _id, cartId }) => _id === coupon?._id && cartId === cart._id);
    return { coupon: isTied ? coupon : undefined, balance: getState().cashback.availableBalance };
  };

async function isCvvNeeded({ cartao }: ChosenPaymentMethod): Promise<boolean> {
  return cartao !== undefined && !Object.hasOwn(cartao.devices ?? {}, await device.getUniqueId());
}

/** Shows the view of the order under way. This place's cart becomes the open one, in case another was opened since. */
const showOrderUnderWay =
  (order: CartOrder): AppThunk =>
  (dispatch) => {
    const { place, payment } = order;
    dispatch({ type: PLACE_ACTIONS.CART_OPENED, payload: place._id });
    const { isDigitalWalletPayment, pagamentoOnline } = payment;
    if (nextPaymentOf(order) === 'wallet') dispatch(openCarrinhoFinalizandoDigitalWalletModal(payment));
    else dispatch(pagamentoOnline && !isDigitalWalletPayment ? passandoCartaoModal() : openCarrinhoFinalizandoModal());
  };

const askWhetherOpen =
  ({ _id }: PlaceRecord): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isAberto = await Requests.getPlaceIsAberto(_id);
    const { place } = getState().places;
    if (place?._id === _id) dispatch({ type: PLACE_ACTIONS.UPDATE_PLACE, payload: { ...place, isAberto } });
    return isAberto;
  };

/**
 * Tells the person that the place is closed. Resolves when they have read it, to whether the place takes orders all the
 * same.
 */
function tellClosed(place: PlaceRecord): Promise<boolean> {
  const { proximaAbertura = '' } = place;
  const isOnAnotherDay = proximaAbertura.includes(' ');
  const takesOrders = place.aceitaPedidosFechado && place.isAtivo && place.isDeliveryAtivo;
  const [title, text, button] = takesOrders
    ? ['Mesmo fechados vamos processar seu pedido.', deliveryWhileClosed(proximaAbertura), 'Entendi']
    : [
        'O estabelecimento está fechado no momento 😕',
        proximaAbertura && `Abre ${isOnAnotherDay ? '' : 'às '}${proximaAbertura}`,
        'Ok',
      ];
  return new Promise((done) => {
    // A phone may report both the button and the closing of one alert: the promise counts the first.
    const goOn = () => done(takesOrders);
    alerts.alert(title, text, [{ text: button, onPress: goOn }], { cancelable: true, onDismiss: goOn });
  });
}

function deliveryWhileClosed(proximaAbertura: string): string {
  if (!proximaAbertura) return 'O estabelecimento irá entregar na próxima abertura.';
  const isOnAnotherDay = proximaAbertura.includes(' ');
  const when = isOnAnotherDay ? `de ${humanizeDay(proximaAbertura)}` : `das ${proximaAbertura}`;
  return `O estabelecimento irá entregar à partir ${when}`;
}

const NOWHERE: LatitudeLongitude = { latitude: 0, longitude: 0 };

async function findPosition(): Promise<LatitudeLongitude> {
  const fix = await inTime(getLocation(false), POSITION_LIMIT);
  if (!fix) return NOWHERE;
  const { latitude, longitude } = fix.coords;
  return { latitude, longitude };
}
