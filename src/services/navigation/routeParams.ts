import type {
  AppCategory,
  CartProduct,
  ChatObject,
  DeliveryAddress,
  FidelityCard,
  Id,
  ParsedPlaceAddress,
  Pedido,
  PlaceCategory,
  PlaceProduct,
  PlaceRecord,
  ProductCategory,
  Reais,
} from '@/records';
import type { PlaceListType } from './routes';

type None = Record<string, never>;
type Empty = Record<never, never>;

/** A record as its opener has it: a link knows the id alone, and the screen loads the rest. */
export type PlaceRef = Pick<PlaceRecord, '_id'> & Partial<PlaceRecord>;
type ProductRef = Pick<PlaceProduct, '_id'> & Partial<PlaceProduct>;
type OrderRef = Pick<Pedido, 'codigo'> & Partial<Pedido>;

/** The screens of a navigator: one of them, with its own parameters, or the first one. */
type OneOf<Names extends keyof RouteParams> = {
  [Name in Names]: {
    screen: Name;
    /** Exactly false: the navigator's first screen lies beneath, also when the navigator opens only now. */
    initial?: false;
  } & (Empty extends RouteParams[Name] ? { params?: RouteParams[Name] } : { params: RouteParams[Name] });
}[Names];
type FirstOr<Names extends keyof RouteParams> = { screen?: undefined; params?: undefined } | OneOf<Names>;

export type PlaceProfileParams = {
  place: PlaceRef;
  /** Where the press happened. */
  clickSourceList?: string;
  /** Lists of products have types of their own. */
  listType?: PlaceListType | (string & {});
  listName?: string;
  /** From 1. */
  positionInList?: number;
  categoryInitials?: string;
  searchTerm?: string;
  /** A detail of the view: an order's code, the id of a fidelity card or of a product. */
  viewAux?: string | false;
  /** Opens as soon as the place has loaded. */
  product?: PlaceProduct;
  /** The position of that product in its list. */
  viewPosition?: number;
  /** Serves while the person has no delivery address. */
  orderAddress?: { bairro?: string; cityId?: Id; latitudeUsuario?: number; longitudeUsuario?: number };
  /** Runs in place of the first press of the back chevron. */
  goBack?: () => void;
};

export type ProductScreenParams = {
  /** Without it the product belongs to the place that is open. */
  place?: PlaceRef;
  product?: ProductRef;
  /** The cart line to edit, in place of a new one; its `productId` is the product's. */
  productToBeEdited?: CartProduct & { productId: Id };
  isProductSuggested?: boolean;
  categoryId?: Id;
  categoryName?: string;
  viewSource?: string;
  /** From 1. */
  viewPosition?: number;
  viewAux?: string | false;
  location?: string;
  parentProductId?: Id;
};

/** Where the products of a list come from that is not a place's own catalogue. */
export type ProductsListSource =
  'tarvoDesconto' | 'freeDelivery' | 'productsByTag' | 'productsFromLastOrders' | 'placePromotionalProducts';

export type ProductsListParams = {
  /** Shown at once; without any the list is loaded by its `requestName`. */
  products?: PlaceProduct[];
  list: {
    listName: string;
    requestName?: ProductsListSource;
    /** For a list by tag: the tag. */
    clickSourceList: string;
    listType?: string;
    subtitle?: string;
  };
  /** For a list that belongs to one place, whose products may bring none along. */
  place?: PlaceRef;
  /** Which of several lists of that name: of suggestions, the product that they go with. */
  viewAux?: string;
  /** Products open directly, instead of through their place. */
  comesFromPlacePage?: boolean;
  /** Tiles carry a quantity incrementer. */
  isUniqueBaseActive?: boolean;
};

export type PlaceListParams = {
  listaNome: string;
  listaTipo: string;
  listaId?: string;
  listType?: PlaceListType;
  clickSource: string;
};

export type CartParams = {
  place: PlaceRef;
  /** Offers the person's other open carts. */
  isLatestShoppingCartsVisible?: boolean;
  /** An order was repeated into this cart. */
  comesFromMyOrderScreen?: boolean;
  /** What the person still has to be asked about an order of this cart. */
  question?: string;
};

export type OrderParams = {
  pedido: OrderRef;
  /** Loads the order again, also when it is on show already. */
  pedidoScreenMustReRender?: boolean;
  refreshScreen?: boolean;
  orderTimerToConfirmReplacementsEnded?: boolean;
  orderReplacementsMadeSuccessfully?: boolean;
};

type OrderHelpParams = { pedido: Pedido; updateOrder: (pedido?: Pedido) => void };

export type OrderHelpTopic = {
  sigla: string;
  title: string;
  description?: string;
  placeholder?: string;
  itensSelecionados?: boolean;
  options?: { label: string; value: string; key: string }[];
  textArea?: boolean;
  acceptsFiles?: boolean;
  buttonType: 'FORMULARIO' | 'LIGACAO';
};

type CardRegistrationParams = {
  /** The person registers the card to pay a cart, and returns to it. */
  isFinalizacaoPagamento: boolean;
  /** Called once a card is registered. */
  getCartoesDoUsuario: () => void;
};

/** The saved cards; a link names its flag as text. */
type SavedCardsParams = { isFinalizacaoPagamento?: boolean | string; shouldUpdateCreditCardList?: boolean };

export type CouponParams = {
  /** Coupons are chosen for a cart. */
  comesFromCartListScreen?: boolean;
  cartId?: Id;
  place?: PlaceRef;
  totalCart?: Reais;
  /** The person returns from a place of a coupon's campaign: the campaign's places are shown again. */
  comesFromPlaceScreen?: boolean;
  seePlacesByPromotionalCampaignId?: Id;
};

export type FaqEntry = {
  /** The question, in the list and above its answer. */
  text: string;
  mainFirstSubtitle: string;
  /** The words of the answer that lead on, between its two halves. */
  middleLinkText?: string;
  mainSecondSubtitle?: string;
  /** Where the answer leads: a web page, an address of the app's own, or a screen. */
  linkToOpen?: string;
  screen?: string;
  stackScreen?: { stack: 'pedidos'; screen: 'meusPedidos' };
};

export type FeedbackTopic = { text: string; placeholder: string; description: string };

type InsertPhoneCodeParams = {
  /** The digits without the country code. */
  numeroCelular?: string;
  isLoginToCompletePurchase?: boolean;
  /** Somebody who is signed in changes their number. */
  isUpdatingNumber?: boolean;
};

/** Handed on unchanged from screen to screen, from the first one until an address is confirmed. */
export type AddressFlow = {
  /** The route that opens once an address is chosen or confirmed. */
  fallbackRoute?: 'placeLista' | 'searchScreen' | 'WHERE_TO_DELIVER' | 'carrinhoLista';
  /** Receives the confirmed address, which then does not become the current one. */
  callbackOnChangeAddress?: (address: DeliveryAddress) => void;
};

/** Every route of the app, with the parameters that its screen reads. */
export type RouteParams = {
  // Sign-in
  SplashScreen: None;
  Onboarding: None;
  LoginScreen: None;
  InsertPhoneCode: InsertPhoneCodeParams;

  // Root
  subRootNavigatior: FirstOr<
    | 'tabMainFlow'
    | 'productsList'
    | 'appCategories'
    | 'placeListaPersonalizada'
    | 'placeProfile'
    | 'fidelityCardDetails'
    | 'fidelityCardList'
    | 'placeRoutes'
    | 'productRoutes'
    | 'orderRoutes'
    | 'placeAvaliacoes'
    | 'placeInfo'
    | 'placeProdutoBusca'
    | 'placeCategoriaProdutoScreen'
    | 'carrinhoLista'
  >;
  entregarOnde: FirstOr<
    | 'WHERE_TO_DELIVER'
    | 'ADDRESS_FORM'
    | 'CONFIRM_ADRESS'
    | 'CREATE_NEW_ADDRESS'
    | 'SEARCH_ADDRESS'
    | 'SELECT_DELIVERY_ADDRESS'
  >;
  ModalStackCashback: FirstOr<'cashback' | 'detailsCashback' | 'cashbackKnowMore'>;
  modalStackOnboarding: FirstOr<'onboarding'>;
  chatModalStack: OneOf<'chat' | 'contatoComEstabelecimento'>;
  cartaoModalStack: FirstOr<'modalMeusCartoes' | 'nupayAuth' | 'cadastrarCartao' | 'validateCardRegistration'>;
  userFeedbackStack: FirstOr<
    'chooseTopicToFeedback' | 'helpScreen' | 'typeFeedbackText' | 'meuPedidoAjudaTopic' | 'successfulFlow'
  >;
  modalStackCupom: FirstOr<'couponModal'>;
  pedidoModalStack: OneOf<'pixModal' | 'PaymentOpenDigitalWalletApp'>;

  // Main stack
  tabMainFlow: FirstOr<'placeLista' | 'searchScreen' | 'favoritos' | 'pedidos' | 'usuarioFlow'>;
  productsList: ProductsListParams;
  appCategories: { categories: AppCategory[] };
  placeListaPersonalizada: PlaceListParams;
  placeProfile: PlaceProfileParams;
  fidelityCardDetails: { fidelityCard: FidelityCard };
  fidelityCardList: None;
  placeRoutes: OneOf<
    'placeMarketCategoryProducts' | 'placeMarketCategories' | 'placeSearch' | 'placeMarketSubcategoriesList'
  >;
  productRoutes: OneOf<'product'>;
  orderRoutes: OneOf<'orderSuggestions'>;
  placeAvaliacoes: { place: PlaceRef };
  placeInfo: { place: PlaceRecord };
  placeProdutoBusca: { place: PlaceRecord; categories: ProductCategory[] };
  placeCategoriaProdutoScreen: {
    place: PlaceRecord;
    /** All categories of the menu. */
    categories: ProductCategory[];
    /** null: the top level. */
    categoria: ProductCategory | null;
  };
  carrinhoLista: CartParams;

  // Inside the main stack's own navigators
  placeMarketCategoryProducts: { place: PlaceRecord; category: PlaceCategory; products?: PlaceProduct[] };
  placeMarketCategories: { place: PlaceRecord; categories: PlaceCategory[] };
  placeSearch: {
    place: PlaceRecord;
    /** Shows the place's categories until something is searched. */
    isUniqueBaseLayoutB?: boolean;
    /** True unless given. */
    inputAutoFocus?: boolean;
  };
  placeMarketSubcategoriesList: { place: PlaceRecord; category: PlaceCategory };
  product: ProductScreenParams;
  orderSuggestions: { order: Pedido };

  // Tabs
  placeLista: None;
  searchScreen: { comesFromFakeInput?: boolean; isSearchIconSecondTap?: boolean };
  favoritos: None;
  pedidos: FirstOr<'meusPedidos' | 'meuPedido' | 'meuPedidoAjuda' | 'ultimoPedidoEmAndamento'>;
  usuarioFlow: FirstOr<
    | 'usuarioMenu'
    | 'dadosPessoais'
    | 'notificacoes'
    | 'privacidadeItens'
    | 'deleteAccount'
    | 'cashbackMinhaConta'
    | 'consultaAoScr'
    | 'changePhoneNumberExplanationScreen'
    | 'insertNewPhoneNumber'
  >;

  // Orders
  meusPedidos: None;
  meuPedido: OrderParams;
  meuPedidoAjuda: OrderHelpParams;
  ultimoPedidoEmAndamento: None;

  // Menu
  usuarioMenu: {
    /** Asks whether the person wants to sign out. The screen sets it for its own title bar. */
    pressLogOut?: () => void;
  };
  dadosPessoais: None;
  notificacoes: None;
  privacidadeItens: None;
  deleteAccount: FirstOr<'deleteAccountWarning' | 'deleteAccountReason' | 'deleteAccountSmsCode'>;
  deleteAccountWarning: None;
  deleteAccountReason: None;
  deleteAccountSmsCode: { reasonForDeletion: string; typedReasonForDeletion?: string };
  cashbackMinhaConta: None;
  consultaAoScr: None;
  changePhoneNumberExplanationScreen: { usuarioId: Id };
  insertNewPhoneNumber: { usuarioId?: Id };

  // Addresses
  WHERE_TO_DELIVER: AddressFlow & {
    /** Offers no way to a new address. */
    onlyShowAddresses?: boolean;
    title?: string;
  };
  /** One of a saved address, a search result and the elements found for the phone's position. */
  ADDRESS_FORM: AddressFlow & { address?: DeliveryAddress; placeId?: string; addressElements?: ParsedPlaceAddress };
  CONFIRM_ADRESS: AddressFlow & { editedAddress: DeliveryAddress };
  CREATE_NEW_ADDRESS: AddressFlow;
  SEARCH_ADDRESS: AddressFlow;
  SELECT_DELIVERY_ADDRESS: {
    place: Partial<PlaceRecord>;
    /** The cart's own, with the place's fee to each. */
    addresses: DeliveryAddress[];
    selectedAddress?: DeliveryAddress;
    fallbackRoute: 'carrinhoLista';
    onSelectAddress: (address: DeliveryAddress) => void;
  };

  // Above the tabs
  cashback: None;
  detailsCashback: { transactionId: Id };
  cashbackKnowMore: None;
  onboarding: None;
  chat: {
    chatObject: ChatObject;
    /** Reads the opener's order again, when the person goes back to it. */
    updateOrder?: () => void;
    /** Sent for the person when the chat opens. */
    message?: string;
  };
  contatoComEstabelecimento: { place: Pick<PlaceRecord, '_id' | 'nomeExibicao' | 'celular' | 'telefone'> };
  modalMeusCartoes: SavedCardsParams;
  nupayAuth: None;
  cadastrarCartao: CardRegistrationParams;
  validateCardRegistration: CardRegistrationParams & { cvv: string; truncatedCard: string };
  chooseTopicToFeedback: None;
  helpScreen: FaqEntry;
  typeFeedbackText: { topic: FeedbackTopic };
  meuPedidoAjudaTopic: OrderHelpParams & { topic: OrderHelpTopic };
  successfulFlow: { title?: string; message?: string; pedido?: OrderRef };
  /** Of the navigator and of the one screen in it, which share their name. */
  insertPhoneCode: InsertPhoneCodeParams & { screen?: 'insertPhoneCode'; params?: InsertPhoneCodeParams };
  couponModal: CouponParams;
  pixModal: { pixData: { valorTotalPedido: Reais; chavePagamento?: string } };
  PaymentOpenDigitalWalletApp: { order: Pedido; orderTotalPrice: Reais; updateOrder: () => void };
};

export type RouteName = keyof RouteParams;

/** The routes that the list of a navigator names. */
export type RoutesIn<Navigator extends RouteName> = RouteName &
  Extract<RouteParams[Navigator], { screen?: unknown }>['screen'];

type RoutesWithNeeds = { [Name in RouteName]: Empty extends RouteParams[Name] ? never : Name }[RouteName];

/** What goes with the name of a route: parameters that are all optional may be left out. */
export type ParamsOf<Name extends RouteName> = [Extract<Name, RoutesWithNeeds>] extends [never]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];
