import { sameNames } from '@/helpers/sameNames';
import type { CartChanges, FinalizeResult, Id, PaymentMethod, PlaceRecord } from '@/records';
import { BRANCH_ACTIONS, MODAL_ACTIONS, NOTIFICATION_ACTIONS, SYSTEM_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

/**
 * Names of the overlays above every screen; the first two are derived from flags and never stored in `screen`, the last
 * three are stored in `finalizingScreen`, beside whatever else is on show.
 */
export const NOTIFICATION_SCREENS = sameNames(
  'NETWORK_ERROR',
  'API_CONNECTION_ERROR',
  'MANUTENCAO',
  'GENERAL_ERROR_MODAL',
  'GENERAL_SUCCESS_MODAL',
  'KNOW_MORE_CASHBACK_MODAL',
  'MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK',
  'LOGIN_NECESSARY_TO_OPEN_DEEP_LINK',
  'BRANCH_LINK_FOI_ABERTO_TELA_INICIAL',
  'BRANCH_PLACE_NAO_ACHADO',
  'NEW_PHONE_NUMBER_SUCCESS_MODAL',
  'MUST_UPDATE_APP_MODAL',
  'CART_LIST_MODAL',
  'CARRINHO_DIFF',
  'ORDER_HAS_SUGGESTIONS',
  'FINALIZACAO_CARRINHO',
  'FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT',
  'PASSANDO_CARTAO',
);

type FinalizingScreen = 'FINALIZACAO_CARRINHO' | 'FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT' | 'PASSANDO_CARTAO';

export type NotificationScreen = Exclude<keyof typeof NOTIFICATION_SCREENS, FinalizingScreen> | '';

export type ConnectionErrorOptions = { btnTitle?: string; fn?: () => void };

type LinkedPlace = {
  placeId: Id;
  /** Once the question about the link has loaded it. */
  place?: PlaceRecord;
};

type DeepLinkBanner = { listaNome?: string; listaTipo: string; listaId: string };

/** Where a link or a tapped push leads. The code of a coupon is kept apart, since it outlives its link. */
export type LinkTarget =
  | { kind: 'PLACE'; data: LinkedPlace }
  | { kind: 'CART'; data: { placeId: Id } }
  | { kind: 'BANNER'; data: DeepLinkBanner }
  | { kind: 'COUPON' | 'CART_LIST'; data?: undefined };

/** "waiting": the home is to follow it. "asked": the person is being asked whether to follow it. */
export type DeepLink = LinkTarget & { stage: 'waiting' | 'asked' };

export type OrderWithSuggestions = { orderCode: string; isModalVisible: boolean };

type GeneralMessage = { message: string; title: string };

export type NotificationState = {
  screen: NotificationScreen;
  networkError: boolean;
  apiConnectionError: boolean;
  apiConnectionErrorOptions: ConnectionErrorOptions | null | undefined;
  /** Once up, it stays up until the app restarts. */
  avisoManutencao: boolean;
  cartDiff: CartChanges | null;
  /** The view of an order that is being sent. No notice and no link touches it, nor the three fields below. */
  finalizingScreen: FinalizingScreen | '';
  /** true: under way; false: ended; null: idle. */
  carrinhoFinalizandoLoading: boolean | null;
  /** A record while a wallet payment waits to be confirmed. */
  carrinhoFinalizandoResult: boolean | FinalizeResult | null;
  digitalWalletPaymentType: Partial<PaymentMethod> | null;
  /** The code of the order that was just placed and is now to be paid on a page of the app, like that of Pix; or empty. */
  showPixModal: string;
  generalErrorMsg: string;
  generalErrorTitle: string;
  generalSuccessMsg: string;
  generalSuccessTitle: string;
  /** The latest link, until it was followed or declined. It outlives a log-out: the next person may follow it. */
  deeplink: DeepLink | null;
  /** Of the latest coupon link, until the coupon screen takes it. */
  deepLinkCouponCode: string;
  branchLinkLoginIsNecessaryMessage: string;
  orderWithSuggestions: OrderWithSuggestions;
};

const initialState = (): NotificationState => ({
  screen: '',
  networkError: false,
  apiConnectionError: false,
  apiConnectionErrorOptions: null,
  avisoManutencao: false,
  cartDiff: null,
  finalizingScreen: '',
  carrinhoFinalizandoLoading: null,
  carrinhoFinalizandoResult: null,
  digitalWalletPaymentType: null,
  showPixModal: '',
  generalErrorMsg: '',
  generalErrorTitle: '',
  generalSuccessMsg: '',
  generalSuccessTitle: '',
  deeplink: null,
  deepLinkCouponCode: '',
  branchLinkLoginIsNecessaryMessage: '',
  orderWithSuggestions: { orderCode: '', isModalVisible: false },
});

const SCREENS = NOTIFICATION_SCREENS;

/** Where an order that is being sent stands. */
const finalization = (
  finalizingScreen: NotificationState['finalizingScreen'],
  loading: NotificationState['carrinhoFinalizandoLoading'],
  result: NotificationState['carrinhoFinalizandoResult'],
) => ({
  finalizingScreen,
  carrinhoFinalizandoLoading: loading,
  carrinhoFinalizandoResult: result,
});

const overlay = (screen: NotificationScreen) => () => ({ screen });

/** Closes the overlay on show. Where it has covered the question about a link, that shows again. */
const closeOverlay = ({ deeplink }: NotificationState): Pick<NotificationState, 'screen'> => ({
  screen: deeplink?.stage === 'asked' ? SCREENS.MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK : '',
});

const OVERLAYS_OF_LINKS: NotificationScreen[] = [
  SCREENS.MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK,
  SCREENS.LOGIN_NECESSARY_TO_OPEN_DEEP_LINK,
  SCREENS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL,
  SCREENS.BRANCH_PLACE_NAO_ACHADO,
  SCREENS.CART_LIST_MODAL,
];

/** An overlay that a link has opened closes with that link. */
const withoutLink = (screen: NotificationScreen): NotificationScreen =>
  OVERLAYS_OF_LINKS.includes(screen) ? '' : screen;

export const notificationReducer = sliceReducer(initialState, {
  [NOTIFICATION_ACTIONS.WITHOUT_NETWORK]: 'networkError',
  [NOTIFICATION_ACTIONS.API_CONNECTION_ERROR]: (
    _state,
    apiConnectionError: boolean,
    { options }: { options?: ConnectionErrorOptions | null },
  ) => ({ apiConnectionError, apiConnectionErrorOptions: options }),
  [NOTIFICATION_ACTIONS.AVISO_MANUTENCAO]: () => ({ screen: SCREENS.MANUTENCAO, avisoManutencao: true }),

  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_OPEN_MODAL]: () => finalization(SCREENS.FINALIZACAO_CARRINHO, true, null),
  [NOTIFICATION_ACTIONS.PASSANDO_CARTAO]: () => finalization(SCREENS.PASSANDO_CARTAO, false, false),
  [NOTIFICATION_ACTIONS.SET_DIGITAL_WALLET_PAYMENT_TYPE]: 'digitalWalletPaymentType',
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_OPEN_MODAL_DIGITAL_WALLET_PAYMENT]: () =>
    finalization(SCREENS.FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT, true, null),
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_SUCESSO_WITH_DIGITAL_WALLET]: (_state, result: FinalizeResult) =>
    finalization(SCREENS.FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT, true, result),
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_SUCESSO]: () => finalization(SCREENS.FINALIZACAO_CARRINHO, false, true),
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_ERROR]: () => finalization(SCREENS.FINALIZACAO_CARRINHO, false, false),
  [NOTIFICATION_ACTIONS.ERRO_CARTAO]: () => finalization('', false, false),
  [NOTIFICATION_ACTIONS.CARRINHO_AVISO_DIFF]: (_state, cartDiff: CartChanges) => ({
    ...finalization('', false, false),
    screen: SCREENS.CARRINHO_DIFF,
    cartDiff,
  }),
  [NOTIFICATION_ACTIONS.CARRINHO_FINALIZANDO_CLOSE_MODAL]: ({ screen }) => ({
    ...finalization('', null, null),
    // Any other notice that has come up meanwhile stays, since it was not read yet.
    screen: screen === SCREENS.CARRINHO_DIFF ? '' : screen,
  }),
  [MODAL_ACTIONS.SHOW_PIX_MODAL]: 'showPixModal',

  [NOTIFICATION_ACTIONS.SET_DEEP_LINK_COUPON_CODE]: 'deepLinkCouponCode',
  [NOTIFICATION_ACTIONS.DEEP_LINK_WAS_OPENED_ON_PLACE_SCREEN]: ({ screen }, target: LinkTarget) => ({
    deeplink: { ...target, stage: 'waiting' },
    screen: withoutLink(screen),
  }),
  [NOTIFICATION_ACTIONS.DEEP_LINK_REDIRECTED_FROM_PLACE_SCREEN]: ({ screen }) => ({
    deeplink: null,
    screen: withoutLink(screen),
  }),
  [NOTIFICATION_ACTIONS.OPEN_MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK]: (_state, target: LinkTarget) => ({
    deeplink: { ...target, stage: 'asked' },
    screen: SCREENS.MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK,
  }),
  [BRANCH_ACTIONS.BRANCH_PLACE_TO_BE_OPENED_BY_MODAL]: ({ deeplink }, place: PlaceRecord) =>
    deeplink?.kind === 'PLACE' ? { deeplink: { ...deeplink, data: { ...deeplink.data, place } } } : {},
  [NOTIFICATION_ACTIONS.CLOSE_MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK]: () => ({ screen: '', deeplink: null }),
  // At a log-out the link goes on waiting: nobody could follow it from the sign-in screens.
  [SYSTEM_ACTIONS.RESET_NAV_STATE]: ({ screen, deeplink }) =>
    deeplink ? { deeplink: { ...deeplink, stage: 'waiting' }, screen: withoutLink(screen) } : {},
  [NOTIFICATION_ACTIONS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL]: overlay(SCREENS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL),
  // A linked place that opens removes the overlay that covered the home meanwhile. Any other overlay stays.
  [NOTIFICATION_ACTIONS.BRANCH_LINK_FOI_FECHADO_TELA_INICIAL]: ({ screen }) => ({
    screen: screen === SCREENS.BRANCH_LINK_FOI_ABERTO_TELA_INICIAL ? '' : screen,
  }),
  [NOTIFICATION_ACTIONS.BRANCH_PLACE_NAO_ACHADO]: () => ({ screen: SCREENS.BRANCH_PLACE_NAO_ACHADO, deeplink: null }),
  [NOTIFICATION_ACTIONS.OPEN_LOGIN_NECESSARY_TO_OPEN_DEEP_LINK_MODAL]: (_state, message: string) => ({
    screen: SCREENS.LOGIN_NECESSARY_TO_OPEN_DEEP_LINK,
    branchLinkLoginIsNecessaryMessage: message,
  }),
  [NOTIFICATION_ACTIONS.CLOSE_LOGIN_NECESSARY_TO_OPEN_DEEP_LINK_MODAL]: closeOverlay,

  [NOTIFICATION_ACTIONS.SET_GENERAL_ERROR_MESSAGE]: (_state, { message, title }: GeneralMessage) => ({
    generalErrorMsg: message,
    generalErrorTitle: title,
  }),
  [NOTIFICATION_ACTIONS.SHOW_GENERAL_ERROR_MODAL]: overlay(SCREENS.GENERAL_ERROR_MODAL),
  [NOTIFICATION_ACTIONS.CLOSE_GENERAL_ERROR_MODAL]: closeOverlay,
  [NOTIFICATION_ACTIONS.SET_GENERAL_SUCCESS_MESSAGE]: (_state, { message, title }: GeneralMessage) => ({
    generalSuccessMsg: message,
    generalSuccessTitle: title,
  }),
  [NOTIFICATION_ACTIONS.SHOW_GENERAL_SUCCESS_MODAL]: overlay(SCREENS.GENERAL_SUCCESS_MODAL),
  [NOTIFICATION_ACTIONS.CLOSE_GENERAL_SUCCESS_MODAL]: closeOverlay,

  [NOTIFICATION_ACTIONS.NEW_PHONE_NUMBER_SUCESS_MODAL]: overlay(SCREENS.NEW_PHONE_NUMBER_SUCCESS_MODAL),
  [NOTIFICATION_ACTIONS.CLOSE_NEW_PHONE_NUMBER_SUCESS_MODAL]: closeOverlay,
  [NOTIFICATION_ACTIONS.SET_KNOW_MORE_CASHBACK_MODAL_MUST_APPEAR]: overlay(SCREENS.KNOW_MORE_CASHBACK_MODAL),
  [NOTIFICATION_ACTIONS.SET_KNOW_MORE_CASHBACK_MODAL_MUST_CLOSE]: closeOverlay,
  [NOTIFICATION_ACTIONS.OPEN_MUST_UPDATE_APP_MODAL]: overlay(SCREENS.MUST_UPDATE_APP_MODAL),
  [NOTIFICATION_ACTIONS.TOGGLE_CART_LIST_MODAL]: (state, isOpen: boolean) =>
    isOpen ? { screen: SCREENS.CART_LIST_MODAL } : closeOverlay(state),
  [NOTIFICATION_ACTIONS.SET_ORDER_WITH_SUGGESTIONS]: (state, orderWithSuggestions: OrderWithSuggestions) => ({
    orderWithSuggestions,
    ...(orderWithSuggestions.isModalVisible ? { screen: SCREENS.ORDER_HAS_SUGGESTIONS } : closeOverlay(state)),
  }),

  // The notice on show could not be drawn, so it closes. That of a lost connection covers all others.
  [NOTIFICATION_ACTIONS.NOTICE_FAILED]: (state) => {
    if (state.networkError) return { networkError: false };
    if (state.apiConnectionError) return { apiConnectionError: false };
    const deeplink = state.screen === SCREENS.MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK ? null : state.deeplink;
    return { deeplink, ...closeOverlay({ ...state, deeplink }) };
  },
});
