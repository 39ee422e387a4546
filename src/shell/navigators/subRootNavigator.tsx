import { lazyScreen } from '@/_components/lazyScreen';
import { type ScreensOf, StackOfScreens } from '@/_components/stackOfScreens';
import { firstScreen } from '@/services/firstScreen';
import { Routes } from '@/services/navigation/routes';
import { inQuietMoment } from '@/services/quietMoment';
import { TabMainFlow } from './TabMainFlow';

const AppCategories = lazyScreen(() => import('@/_features/home/categories/AppCategories'), 'AppCategories');

const PlaceListaPersonalizadaScreen = lazyScreen(
  () => import('@/_features/placeLists/PlaceListaPersonalizadaScreen'),
  'PlaceListaPersonalizadaScreen',
);

const ProductScreen = lazyScreen(() => import('@/_features/product/ProductScreen'), 'ProductScreen');
const ProductsList = lazyScreen(() => import('@/catalogue/products/ProductsList'), 'ProductsList');
const Place = lazyScreen(() => import('@/_features/place/Place'), 'Place');
const PlaceInfoScreen = lazyScreen(() => import('@/_features/place/info/PlaceInfoScreen'), 'PlaceInfoScreen');
const PlaceAvaliacoes = lazyScreen(() => import('@/_features/place/reviews/PlaceAvaliacoes'), 'PlaceAvaliacoes');
const PlaceProdutoBuscaScreen = lazyScreen(
  () => import('@/_features/place/menu/PlaceProdutoBuscaScreen'),
  'PlaceProdutoBuscaScreen',
);
const PlaceCategoriaProdutoScreen = lazyScreen(
  () => import('@/_features/place/menu/PlaceCategoriaProdutoScreen'),
  'PlaceCategoriaProdutoScreen',
);

const CartListScreen = lazyScreen(() => import('@/_features/cart/CartListScreen'), 'CartListScreen');

const PlaceMarketCategoryProducts = lazyScreen(
  () => import('@/_features/market/CategoryProducts'),
  'PlaceMarketCategoryProducts',
);
const PlaceMarketCategories = lazyScreen(
  () => import('@/_features/market/categories/PlaceMarketCategories'),
  'PlaceMarketCategories',
);
const PlaceSearch = lazyScreen(() => import('@/_features/market/search/PlaceSearch'), 'PlaceSearch');
const PlaceMarketSubcategoriesList = lazyScreen(
  () => import('@/_features/market/subcategories/PlaceMarketSubcategoriesList'),
  'PlaceMarketSubcategoriesList',
);

const FidelityCardList = lazyScreen(() => import('@/_features/benefits/fidelity/FidelityCardList'), 'FidelityCardList');
const FidelityCardDetails = lazyScreen(
  () => import('@/_features/benefits/fidelity/FidelityCardDetails'),
  'FidelityCardDetails',
);

const PLACE_ROUTES_SCREENS: ScreensOf<'placeRoutes'> = {
  [Routes.placeMarketCategoryProducts]: PlaceMarketCategoryProducts,
  [Routes.placeMarketCategories]: PlaceMarketCategories,
  [Routes.placeSearch]: PlaceSearch,
  [Routes.placeMarketSubcategoriesList]: PlaceMarketSubcategoriesList,
};

const PlaceRoutes = () => <StackOfScreens screens={PLACE_ROUTES_SCREENS} />;

const PRODUCT_ROUTES_SCREENS: ScreensOf<'productRoutes'> = { [Routes.product]: ProductScreen };

const ProductRoutes = () => <StackOfScreens screens={PRODUCT_ROUTES_SCREENS} />;

const OrderSuggestions = lazyScreen(() => import('@/_features/replacements/OrderSuggestions'), 'OrderSuggestions');

const ORDER_ROUTES_SCREENS: ScreensOf<'orderRoutes'> = { [Routes.orderSuggestions]: OrderSuggestions };

const OrderRoutes = () => <StackOfScreens screens={ORDER_ROUTES_SCREENS} />;

const MAIN_STACK_SCREENS: ScreensOf<'subRootNavigatior'> = {
  [Routes.tabMainFlow]: TabMainFlow,
  [Routes.productsList]: ProductsList,
  [Routes.appCategories]: AppCategories,
  [Routes.placeListaPersonalizada]: PlaceListaPersonalizadaScreen,
  [Routes.placeProfile]: Place,
  [Routes.fidelityCardDetails]: FidelityCardDetails,
  [Routes.fidelityCardList]: FidelityCardList,
  [Routes.placeRoutes]: PlaceRoutes,
  [Routes.productRoutes]: ProductRoutes,
  [Routes.orderRoutes]: OrderRoutes,
  [Routes.placeAvaliacoes]: PlaceAvaliacoes,
  [Routes.placeInfo]: PlaceInfoScreen,
  [Routes.placeProdutoBusca]: PlaceProdutoBuscaScreen,
  [Routes.placeCategoriaProdutoScreen]: PlaceCategoriaProdutoScreen,
  [Routes.carrinhoLista]: CartListScreen,
};

export const subRootNavigator = () => <StackOfScreens screens={MAIN_STACK_SCREENS} />;

/** Most people open a place next: loaded ahead, it opens at once. */
export const preloadPlace = () =>
  firstScreen.stands.then(() => inQuietMoment({ name: 'preloadPlace', run: Place.preload }));
