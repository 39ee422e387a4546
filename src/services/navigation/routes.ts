import type { colors } from '@/config/theme';
import { sameNames } from '@/helpers/sameNames';
import type { RouteName, RouteParams } from './routeParams';

type Row<Params> = {
  /** What the analytics call the screen; without a name no screen view is sent. */
  analytics?: string;
  /**
   * The id of the record on show. Its loads run when a screen mounts, so another record opens another screen, while the same
   * one returns to the screen that is open.
   */
  id?: (params: Params) => string | undefined;
  /** The colour of the strip below the screen, on phones that have one. Routes without it leave the strip as it is. */
  colour?: keyof typeof colors;
};

const ofPlace = ({ place }: { place?: { _id: string } }) => place?._id;
const ofOrder = ({ pedido }: { pedido: { codigo: string } }) => pedido.codigo;
const ofCategory = ({ category }: { category: { _id: string } }) => category._id;
const ofProduct = ({ product, productToBeEdited }: RouteParams['product']) =>
  product?._id ?? productToBeEdited?.produtoId;

/** Every route of the app, by its name. The parameters of each stand in `RouteParams`. */
export const ROUTES: { readonly [Name in RouteName]: Row<RouteParams[Name]> } = {
  // Sign-in
  SplashScreen: {},
  Onboarding: {},
  LoginScreen: { analytics: 'Auth' },
  InsertPhoneCode: { analytics: 'TwoFactorAuthentication' },

  // Root; the misspelt name is what stored links and the tree agree on
  subRootNavigatior: {},
  entregarOnde: { analytics: 'AddressList' },
  ModalStackCashback: {},
  modalStackOnboarding: {},
  chatModalStack: {},
  cartaoModalStack: {},
  userFeedbackStack: {},
  modalStackCupom: {},
  pedidoModalStack: {},

  // Main stack
  tabMainFlow: {},
  productsList: {
    id: ({ place, list, viewAux }) =>
      [place?._id, list.requestName, list.clickSourceList, list.listName, viewAux].join(),
  },
  appCategories: {},
  placeListaPersonalizada: { id: ({ listaTipo, listaId }) => `${listaTipo} ${listaId}` },
  placeProfile: { id: ofPlace, colour: 'white' },
  fidelityCardDetails: { analytics: 'FidelityCardDetails', id: ({ fidelityCard }) => fidelityCard._id },
  fidelityCardList: { analytics: 'FidelityCardList' },
  placeRoutes: { id: ({ params }) => ofPlace(params) },
  productRoutes: { id: ({ params }) => params && ofProduct(params) },
  orderRoutes: { id: ({ params }) => params.order.codigo },
  placeAvaliacoes: { analytics: 'PlaceRatingAndReviews', id: ofPlace },
  placeInfo: { analytics: 'PlaceAbout', id: ofPlace },
  placeProdutoBusca: { analytics: 'PlaceSearch', id: ofPlace },
  placeCategoriaProdutoScreen: {
    analytics: 'PlaceCategoryProducts',
    id: ({ place, categoria }) => categoria?._id ?? place._id,
    colour: 'newBrand',
  },
  carrinhoLista: { analytics: 'Cart', id: ofPlace },

  // Inside the main stack's own navigators
  placeMarketCategoryProducts: { analytics: 'PlaceMarketCategoryProducts', id: ofCategory },
  placeMarketCategories: { analytics: 'PlaceMarketCategories' },
  // The page of all categories is a screen of its own, from which a category leads on to the search.
  placeSearch: {
    analytics: 'PlaceSearch',
    id: ({ isUniqueBaseLayoutB }) => (isUniqueBaseLayoutB ? 'categories' : 'search'),
  },
  placeMarketSubcategoriesList: { id: ofCategory },
  product: { id: ofProduct },
  orderSuggestions: {},

  // Tabs
  placeLista: { analytics: 'Home', colour: 'white' },
  searchScreen: { analytics: 'Search' },
  favoritos: { analytics: 'PlaceFavoriteList' },
  pedidos: { colour: 'white' },
  usuarioFlow: {},

  // Orders
  meusPedidos: { analytics: 'OrderList', colour: 'white' },
  meuPedido: { id: ofOrder, colour: 'white' },
  meuPedidoAjuda: { analytics: 'OrderHelp', id: ofOrder },
  ultimoPedidoEmAndamento: {},

  // Menu
  usuarioMenu: { analytics: 'Menu', colour: 'white' },
  dadosPessoais: { analytics: 'UserPersonalData' },
  notificacoes: { analytics: 'Notifications' },
  privacidadeItens: { analytics: 'Privacy' },
  deleteAccount: { analytics: 'DeleteAccount' },
  deleteAccountWarning: { analytics: 'DeleteAccountWarning' },
  deleteAccountReason: { analytics: 'DeleteAccountReason' },
  deleteAccountSmsCode: { analytics: 'DeleteAccount2FA' },
  cashbackMinhaConta: { analytics: 'MenuCashback' },
  consultaAoScr: { analytics: 'ScrTermsAgreement' },
  changePhoneNumberExplanationScreen: { analytics: 'ChangePhoneNumberWarning' },
  insertNewPhoneNumber: { analytics: 'ChangePhoneNumber' },

  // Addresses
  WHERE_TO_DELIVER: {},
  ADDRESS_FORM: {},
  CONFIRM_ADRESS: {},
  CREATE_NEW_ADDRESS: {},
  SELECT_DELIVERY_ADDRESS: {},
  SEARCH_ADDRESS: {},

  // Above the tabs
  cashback: { analytics: 'Cashback' },
  detailsCashback: { analytics: 'CashbackDetails' },
  cashbackKnowMore: { analytics: 'CashbackAbout' },
  onboarding: { analytics: 'Onboarding' },
  chat: { analytics: 'OrderChatPlace', id: ({ chatObject }) => chatObject.chat._id },
  contatoComEstabelecimento: { analytics: 'OrderTalkToPlace' },
  modalMeusCartoes: { analytics: 'CreditCardList', colour: 'newBrand' },
  nupayAuth: {},
  cadastrarCartao: { analytics: 'AddCreditCard', colour: 'white' },
  validateCardRegistration: { analytics: 'validateCreditCard' },
  chooseTopicToFeedback: { analytics: 'TalkToUs', colour: 'white' },
  helpScreen: { analytics: 'TalkToUsFAQ' },
  typeFeedbackText: { analytics: 'TalkToUsFeedback', colour: 'newBrandGreen' },
  meuPedidoAjudaTopic: { analytics: 'OrderHelpTopic', id: ofOrder },
  successfulFlow: { colour: 'newBrand' },
  insertPhoneCode: { analytics: 'ChangePhoneNumber2FA' },
  couponModal: { analytics: 'Coupons' },
  pixModal: { analytics: 'PixPayment' },
  PaymentOpenDigitalWalletApp: { analytics: 'PaymentOpenDigitalWalletApp', id: ({ order }) => order.codigo },
};

/** How a navigator tells the records of a route apart; a route may also be opened without parameters. */
export function recordIdOf(name: RouteName) {
  const id = ROUTES[name].id as Row<object>['id'];
  return id && (({ params }: { params?: object }) => params && id(params));
}

/** The names under which the navigators register their screens. */
export const Routes = {
  ...sameNames(...(Object.keys(ROUTES) as RouteName[])),
  ModalMeusCartoes: 'modalMeusCartoes',
  paymentOpenDigitalWalletApp: 'PaymentOpenDigitalWalletApp',
} as const;

/** The routes that the root stack itself holds. */
export const ROOT_ROUTES = {
  MAIN: Routes.subRootNavigatior,
  ADDRESSES: Routes.entregarOnde,
  CASHBACK: Routes.ModalStackCashback,
  ONBOARDING: Routes.modalStackOnboarding,
  CHAT: Routes.chatModalStack,
  CARDS: Routes.cartaoModalStack,
  FEEDBACK: Routes.userFeedbackStack,
  PHONE_CHANGE_CODE: Routes.insertPhoneCode,
  COUPON: Routes.modalStackCupom,
  ORDER_PAYMENT: Routes.pedidoModalStack,
  SIGN_IN_CODE: Routes.InsertPhoneCode,
} as const;

export type RootRoute = (typeof ROOT_ROUTES)[keyof typeof ROOT_ROUTES];

export const ORDERS_STACK_ROUTES = {
  ORDERS_LIST: Routes.meusPedidos,
  ORDER_DETAILS: Routes.meuPedido,
  ORDER_DETAILS_HELP: Routes.meuPedidoAjuda,
  LAST_ORDER_ONGOING: Routes.ultimoPedidoEmAndamento,
} as const;

export const ADDRESSES_STACK_ROUTES = {
  WHERE_TO_DELIVER: Routes.WHERE_TO_DELIVER,
  ADDRESS_FORM: Routes.ADDRESS_FORM,
  CONFIRM_ADRESS: Routes.CONFIRM_ADRESS,
  CREATE_NEW_ADDRESS: Routes.CREATE_NEW_ADDRESS,
  SELECT_DELIVERY_ADDRESS: Routes.SELECT_DELIVERY_ADDRESS,
  SEARCH_ADDRESS: Routes.SEARCH_ADDRESS,
} as const;

export const LOGIN_STACK_ROUTES = {
  SPLASH_SCREEN: Routes.SplashScreen,
  ONBOARDING: Routes.Onboarding,
  LOGIN_SCREEN: Routes.LoginScreen,
  INSERT_PHONE_CODE: Routes.InsertPhoneCode,
} as const;

export type SignInRoute = (typeof LOGIN_STACK_ROUTES)[keyof typeof LOGIN_STACK_ROUTES];

/** Whether it is one of the screens before a person has signed in, or entered as a guest. */
export const isSignInRoute = (name: string): boolean => (Object.values(LOGIN_STACK_ROUTES) as string[]).includes(name);

/** Laid under the parameters of every visit to an order, so that no flag of an earlier visit carries over. */
export const ORDER_SCREEN_INITIAL_PARAMS = {
  orderTimerToConfirmReplacementsEnded: false,
  orderReplacementsMadeSuccessfully: false,
  refreshScreen: false,
} as const;

/** From which list or screen a place was opened; sent with the record of its view. */
export const ENUM_PLACE_LIST_TYPE = sameNames(
  'SHARE_LINK_PLACE',
  'CARTAO_FIDELIDADE_LIST',
  'CARTAO_FIDELIDADE_DETAILS',
  'CARTAO_FIDELIDADE_ONBOARDING',
  'CARTAO_FIDELIDADE_PLACE_LIST',
  'CUPOM_PLACE_LIST',
  'TELA_INICIAL',
  'TELA_INICIAL_TARVO_DESCONTO',
  'TELA_INICIAL_FRETE_GRATIS',
  'TELA_INICIAL_PAGAMENTO_ONLINE',
  'TELA_PAGAMENTO_ONLINE',
  'AI_RECOMMENDED_PRODUCTS',
  'PEDIDO_DETAILS',
  'BANNER_PLACE',
  'GLOBAL_SEARCH',
  'PLACE_CATEGORIA',
  'FAVORITOS_LIST',
  'BENEFICIO',
);

export type PlaceListType = keyof typeof ENUM_PLACE_LIST_TYPE;
