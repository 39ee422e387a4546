import { sameNames } from '@/helpers/sameNames';

/** The names under which the main navigator registers its screens. */
export const Routes = {
  ...sameNames(
    // main stack
    'tabMainFlow',
    'productsList',
    'appCategories',
    'placeListaPersonalizada',
    'placeProfile',
    'fidelityCardDetails',
    'fidelityCardList',
    'placeRoutes',
    'productRoutes',
    'orderRoutes',
    'placeAvaliacoes',
    'placeInfo',
    'placeProdutoBusca',
    'placeCategoriaProdutoScreen',
    'carrinhoLista',
    // tabs
    'placeLista',
    'searchScreen',
    'favoritos',
    'pedidos',
    'usuarioFlow',
    // menu
    'usuarioMenu',
    'dadosPessoais',
    'notificacoes',
    'privacidadeItens',
    'deleteAccount',
    'cashbackMinhaConta',
    'consultaAoScr',
    'changePhoneNumberExplanationScreen',
    'cadastrarCartao',
    'insertNewPhoneNumber',
    'deleteAccountWarning',
    'deleteAccountReason',
    'deleteAccountSmsCode',
    // modal stacks
    'entregarOnde',
    'cashback',
    'detailsCashback',
    'cashbackKnowMore',
    'onboarding',
    'chat',
    'contatoComEstabelecimento',
    'nupayAuth',
    'validateCardRegistration',
    'chooseTopicToFeedback',
    'helpScreen',
    'typeFeedbackText',
    'meuPedidoAjudaTopic',
    'successfulFlow',
    'insertPhoneCode',
    'couponModal',
    'pixModal',
    'product',
    'orderSuggestions',
  ),
  ModalMeusCartoes: 'modalMeusCartoes',
  paymentOpenDigitalWalletApp: 'PaymentOpenDigitalWalletApp',
} as const;

/** The routes that the root stack itself holds; the misspelt one is what stored links and the tree agree on. */
export const ROOT_ROUTES = {
  MAIN: 'subRootNavigatior',
  ADDRESSES: 'entregarOnde',
  CASHBACK: 'ModalStackCashback',
  ONBOARDING: 'modalStackOnboarding',
  CHAT: 'chatModalStack',
  CARDS: 'cartaoModalStack',
  FEEDBACK: 'userFeedbackStack',
  PHONE_CHANGE_CODE: 'insertPhoneCode',
  COUPON: 'modalStackCupom',
  ORDER_PAYMENT: 'pedidoModalStack',
  SIGN_IN_CODE: 'InsertPhoneCode',
} as const;

export const ORDERS_STACK_ROUTES = {
  ORDERS_LIST: 'meusPedidos',
  ORDER_DETAILS: 'meuPedido',
  ORDER_DETAILS_HELP: 'meuPedidoAjuda',
  LAST_ORDER_ONGOING: 'ultimoPedidoEmAndamento',
} as const;

export const ADDRESSES_STACK_ROUTES = sameNames(
  'WHERE_TO_DELIVER',
  'ADDRESS_FORM',
  'CONFIRM_ADRESS',
  'CREATE_NEW_ADDRESS',
  'SELECT_DELIVERY_ADDRESS',
  'SEARCH_ADDRESS',
);

export const LOGIN_STACK_ROUTES = {
  SPLASH_SCREEN: 'SplashScreen',
  ONBOARDING: 'Onboarding',
  LOGIN_SCREEN: 'LoginScreen',
  INSERT_PHONE_CODE: 'InsertPhoneCode',
} as const;

/** Laid under the parameters of every visit to an order, so that no flag of an earlier visit carries over. */
export const ORDER_SCREEN_INITIAL_PARAMS = {
  orderTimerToConfirmReplacementsEnded: false,
  orderReplacementsMadeSuccessfully: false,
  refreshScreen: false,
} as const;

/** What a route is called in the analytics; routes without an entry send no screen view. */
export const ANALYTIC_SCREENS: Readonly<Record<string, string>> = {
  LoginScreen: 'Auth',
  onboarding: 'Onboarding',
  InsertPhoneCode: 'TwoFactorAuthentication',
  entregarOnde: 'AddressList',
  placeLista: 'Home',
  placeInfo: 'PlaceAbout',
  placeSearch: 'PlaceSearch',
  placeProdutoBusca: 'PlaceSearch',
  placeMarketCategories: 'PlaceMarketCategories',
  placeMarketCategoryProducts: 'PlaceMarketCategoryProducts',
  placeAvaliacoes: 'PlaceRatingAndReviews',
  placeCategoriaProdutoScreen: 'PlaceCategoryProducts',
  carrinhoLista: 'Cart',
  searchScreen: 'Search',
  meusPedidos: 'OrderList',
  meuPedidoAjuda: 'OrderHelp',
  meuPedidoAjudaTopic: 'OrderHelpTopic',
  contatoComEstabelecimento: 'OrderTalkToPlace',
  chat: 'OrderChatPlace',
  favoritos: 'PlaceFavoriteList',
  cashback: 'Cashback',
  detailsCashback: 'CashbackDetails',
  cashbackKnowMore: 'CashbackAbout',
  fidelityCardList: 'FidelityCardList',
  pixModal: 'PixPayment',
  PaymentOpenDigitalWalletApp: 'PaymentOpenDigitalWalletApp',
  usuarioMenu: 'Menu',
  dadosPessoais: 'UserPersonalData',
  changePhoneNumberExplanationScreen: 'ChangePhoneNumberWarning',
  insertNewPhoneNumber: 'ChangePhoneNumber',
  insertPhoneCode: 'ChangePhoneNumber2FA',
  modalMeusCartoes: 'CreditCardList',
  cadastrarCartao: 'AddCreditCard',
  validateCardRegistration: 'validateCreditCard',
  couponModal: 'Coupons',
  cashbackMinhaConta: 'MenuCashback',
  notificacoes: 'Notifications',
  privacidadeItens: 'Privacy',
  consultaAoScr: 'ScrTermsAgreement',
  deleteAccount: 'DeleteAccount',
  deleteAccountWarning: 'DeleteAccountWarning',
  deleteAccountReason: 'DeleteAccountReason',
  deleteAccountSmsCode: 'DeleteAccount2FA',
  chooseTopicToFeedback: 'TalkToUs',
  helpScreen: 'TalkToUsFAQ',
  typeFeedbackText: 'TalkToUsFeedback',
  fidelityCardDetails: 'FidelityCardDetails',
};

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
