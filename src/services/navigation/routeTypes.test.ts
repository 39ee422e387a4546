import type { PlaceCategory, PlaceRecord } from '@/records';
import { navigate, navigateNestedNavigator, openCart, push, replace } from '.';
import { ROOT_ROUTES, Routes } from './routes';

const place = { _id: 'a' } as PlaceRecord;
const category = { _id: 'c' } as PlaceCategory;

// No container stands here: the calls do nothing, and the type check reads them.
test('only a known route opens, with the parameters that it knows', () => {
  navigate(Routes.placeLista);
  navigate(Routes.searchScreen);
  navigate(Routes.searchScreen, { comesFromFakeInput: true });
  navigate(Routes.placeProfile, { place: { _id: 'a' } });
  navigate(ROOT_ROUTES.CARDS);
  navigate(Routes.placeRoutes, { screen: Routes.placeMarketCategoryProducts, params: { place, category } });
  navigateNestedNavigator(ROOT_ROUTES.CASHBACK, { transactionId: 't' }, Routes.detailsCashback);

  // @ts-expect-error: no such route
  navigate('noSuchRoute');
  // @ts-expect-error: no such parameter
  navigate(Routes.searchScreen, { comesFromFakeInputs: true });
  // @ts-expect-error: a parameter of another kind
  navigate(Routes.detailsCashback, { transactionId: 7 });
  // @ts-expect-error: the place is missing
  navigate(Routes.placeProfile);
  // @ts-expect-error: it takes none
  navigate(Routes.placeLista, { place });
  // @ts-expect-error: one of the two needs a place
  navigate(Routes.placeLista as 'placeLista' | 'placeInfo');
  // @ts-expect-error: the place has no id
  openCart({ nomeExibicao: 'Padaria' });
  // @ts-expect-error: the category is missing
  push(Routes.placeRoutes, { screen: Routes.placeMarketCategoryProducts, params: { place } });
  // @ts-expect-error: a screen of another navigator
  push(Routes.productRoutes, { screen: Routes.placeSearch, params: { place } });
  // @ts-expect-error: the parameters of another screen
  replace(Routes.productRoutes, { screen: Routes.product, params: { order: {} } });
  // @ts-expect-error: a screen of another navigator
  navigateNestedNavigator(ROOT_ROUTES.CASHBACK, {}, Routes.couponModal);

  expect(Routes.ModalMeusCartoes).toBe(Routes.modalMeusCartoes);
});
