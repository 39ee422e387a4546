import { lazyScreen } from '@/_components/lazyScreen';
import { type Screens, StackOfScreens } from '@/_components/stackOfScreens';
import { Routes } from '@/services/navigation/routes';
import { InConstructionScreen } from './InConstructionScreen';
import { TabMainFlow } from './TabMainFlow';

const AppCategories = lazyScreen(async () => ({
  default: (await import('@/_features/home/categories/AppCategories')).AppCategories,
}));

const ProductScreen = lazyScreen(async () => ({
  default: (await import('@/_features/product/ProductScreen')).ProductScreen,
}));
const ProductsList = lazyScreen(async () => ({
  default: (await import('@/catalogue/products/ProductsList')).ProductsList,
}));

const PLACE_ROUTES_SCREENS: Screens = {
  placeMarketCategoryProducts: InConstructionScreen,
  placeMarketCategories: InConstructionScreen,
  placeSearch: InConstructionScreen,
  placeMarketSubcategoriesList: InConstructionScreen,
};

const PlaceRoutes = () => <StackOfScreens screens={PLACE_ROUTES_SCREENS} />;

const PRODUCT_ROUTES_SCREENS: Screens = { [Routes.product]: ProductScreen };

const ProductRoutes = () => <StackOfScreens screens={PRODUCT_ROUTES_SCREENS} />;

const ORDER_ROUTES_SCREENS: Screens = { [Routes.orderSuggestions]: InConstructionScreen };

const OrderRoutes = () => <StackOfScreens screens={ORDER_ROUTES_SCREENS} />;

const MAIN_STACK_SCREENS: Screens = {
  [Routes.tabMainFlow]: TabMainFlow,
  [Routes.productsList]: ProductsList,
  [Routes.appCategories]: AppCategories,
  [Routes.placeListaPersonalizada]: InConstructionScreen,
  [Routes.placeProfile]: InConstructionScreen,
  [Routes.fidelityCardDetails]: InConstructionScreen,
  [Routes.fidelityCardList]: InConstructionScreen,
  [Routes.placeRoutes]: PlaceRoutes,
  [Routes.productRoutes]: ProductRoutes,
  [Routes.orderRoutes]: OrderRoutes,
  [Routes.placeAvaliacoes]: InConstructionScreen,
  [Routes.placeInfo]: InConstructionScreen,
  [Routes.placeProdutoBusca]: InConstructionScreen,
  [Routes.placeCategoriaProdutoScreen]: InConstructionScreen,
  [Routes.carrinhoLista]: InConstructionScreen,
};

export const subRootNavigator = () => <StackOfScreens screens={MAIN_STACK_SCREENS} />;
