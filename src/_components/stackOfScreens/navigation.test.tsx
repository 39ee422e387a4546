import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren, type ReactNode, useEffect } from 'react';
import { Text } from 'react-native';
import type { PlaceCategory, PlaceRecord } from '@/records';
import {
  getRouteOnShow,
  goBack,
  isRouteOpen,
  navigate,
  navigationRef,
  type OpenRoute,
  openCart,
  openOrderAboveList,
  push,
  returnTo,
  rootNestedNavigateToOrder,
  useScreenChanges,
  useScreenNavigation,
} from '@/services/navigation';
import { AboveScreens } from '@/services/navigation/AboveScreens';
import type { RouteParams } from '@/services/navigation/routeParams';
import { ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { ModalWindow } from '../modalWindow';
import { type Screens, StackOfScreens } from '.';

const Empty = () => null;

/** A navigator with the same names as the app's, and nothing to see. */
const stack = (screens: Screens) => () => <StackOfScreens screens={screens} />;

const Orders = stack({ [ORDERS_STACK_ROUTES.ORDERS_LIST]: Empty, [ORDERS_STACK_ROUTES.ORDER_DETAILS]: Empty });

const screens = (Home: () => ReactNode): Screens => ({
  [ROOT_ROUTES.MAIN]: stack({
    [Routes.tabMainFlow]: stack({ [Routes.placeLista]: Home, [Routes.pedidos]: Orders }),
    [Routes.placeProfile]: Empty,
    [Routes.productsList]: Empty,
    [Routes.placeInfo]: Empty,
    [Routes.placeRoutes]: stack({ [Routes.placeMarketCategoryProducts]: Empty, [Routes.placeSearch]: Empty }),
    [Routes.productRoutes]: stack({ [Routes.product]: Empty }),
    [Routes.carrinhoLista]: Empty,
  }),
  [ROOT_ROUTES.CHAT]: stack({ [Routes.chat]: Empty }),
  [ROOT_ROUTES.COUPON]: stack({ [Routes.couponModal]: Empty }),
});

const onChange = jest.fn<void, [OpenRoute]>();

function Container({ children }: PropsWithChildren) {
  return (
    <NavigationContainer ref={navigationRef} {...useScreenChanges(onChange)}>
      {children}
    </NavigationContainer>
  );
}

const openMain = (Home: () => ReactNode = Empty) =>
  render(
    <Container>
      <StackOfScreens screens={screens(Home)} />
    </Container>,
  );

type Route = { name: string; params?: object; state?: { routes: Route[] } };
const names = (routes: Route[] = []): unknown[] =>
  routes.flatMap(({ name, state }) => (state ? [name, names(state.routes)] : [name]));
const open = () => names(navigationRef.current?.getRootState()?.routes as Route[]);
const onShow = () => navigationRef.current?.getCurrentRoute();

test('nothing happens where no screen is', () => {
  expect(() => navigate(Routes.placeLista)).not.toThrow();
  expect(isRouteOpen(Routes.carrinhoLista)).toBe(false);
});

test('the first screen can lead on as it mounts', () => {
  openMain(() => {
    useEffect(() => openCart({ _id: 'a' }), []);
    return null;
  });
  expect(onShow()).toMatchObject({ name: Routes.carrinhoLista, params: { place: { _id: 'a' } } });
  expect(isRouteOpen(Routes.placeLista)).toBe(true);
});

test('a screen that is open returns for its own record, and is another one for another', () => {
  openMain();
  const cartOf = (_id: string, more?: object) => act(() => openCart({ _id }, more));
  cartOf('a', { comesFromMyOrderScreen: true });
  act(() => navigate(Routes.placeProfile, { place: { _id: 'a' } }));
  cartOf('a', { isLatestShoppingCartsVisible: true });
  expect(onShow()?.params).toEqual({
    place: { _id: 'a' },
    comesFromMyOrderScreen: true,
    isLatestShoppingCartsVisible: true,
  });
  expect(isRouteOpen(Routes.placeProfile)).toBe(false);

  cartOf('b');
  expect(onShow()?.params).toEqual({ place: { _id: 'b' } });
  act(() => navigate(Routes.placeProfile, { place: { _id: 'b' } }));
  act(() => returnTo(Routes.carrinhoLista));
  expect(onShow()?.params).toEqual({ place: { _id: 'b' } });
  expect(open()).toEqual([
    ROOT_ROUTES.MAIN,
    [Routes.tabMainFlow, [Routes.placeLista], Routes.carrinhoLista, Routes.carrinhoLista],
  ]);
});

test('an order opens above its list, without the flags of an earlier visit', () => {
  jest.useFakeTimers();
  openMain();
  act(() => navigate(Routes.tabMainFlow, { screen: Routes.pedidos }));
  act(() => rootNestedNavigateToOrder({ pedido: { codigo: 'AGUA01' }, refreshScreen: true }));
  act(() => jest.advanceTimersByTime(399));
  expect(onShow()?.name).toBe(ORDERS_STACK_ROUTES.ORDERS_LIST);
  act(() => jest.advanceTimersByTime(1));
  expect(onShow()).toMatchObject({ name: ORDERS_STACK_ROUTES.ORDER_DETAILS, params: { refreshScreen: true } });
  act(() => rootNestedNavigateToOrder({ pedido: { codigo: 'AGUA01' } }));
  act(() => jest.advanceTimersByTime(400));
  expect(onShow()?.params).toEqual({
    pedido: { codigo: 'AGUA01' },
    refreshScreen: false,
    orderTimerToConfirmReplacementsEnded: false,
    orderReplacementsMadeSuccessfully: false,
  });
  jest.useRealTimers();
});

const placeOf = (_id: string) => ({ _id }) as PlaceRecord;
const openCategory = (place: string, _id: string) =>
  act(() =>
    navigate(Routes.placeRoutes, {
      screen: Routes.placeMarketCategoryProducts,
      params: { place: placeOf(place), category: { _id } as PlaceCategory },
    }),
  );

test('what belongs to a market does not open inside another one', () => {
  openMain();
  openCategory('a', 'a-fruit');
  openCategory('a', 'a-bread');
  act(() => navigate(Routes.placeInfo, { place: placeOf('a') }));
  act(() => navigate(Routes.placeProfile, { place: { _id: 'b' } }));
  act(() => navigate(Routes.placeInfo, { place: placeOf('b') }));
  openCategory('b', 'b-fruit');
  expect(onShow()?.params).toEqual({ place: { _id: 'b' }, category: { _id: 'b-fruit' } });

  const categories = (...screens: string[]) => [Routes.placeRoutes, screens];
  const { placeMarketCategoryProducts: category, placeInfo, placeProfile } = Routes;
  const inMain = () => (open()[1] as unknown[]).slice(2);
  const ofMarketA = categories(category, category);
  expect(inMain()).toEqual([...ofMarketA, placeInfo, placeProfile, placeInfo, ...categories(category)]);

  openCategory('a', 'a-fruit');
  expect(inMain()).toEqual(categories(category));
  expect(onShow()?.params).toEqual({ place: { _id: 'a' }, category: { _id: 'a-fruit' } });
});

test('a product opens above another one, and leads back to it', () => {
  openMain();
  const pushProduct = (_id: string) =>
    act(() => push(Routes.productRoutes, { screen: Routes.product, params: { product: { _id } } }));
  for (const product of ['rice', 'beans', 'rice']) pushProduct(product);
  const seen = [];
  for (let route = getRouteOnShow(); route?.name === Routes.product; route = getRouteOnShow()) {
    seen.push(route.params?.product);
    act(goBack);
  }
  expect(seen).toEqual([{ _id: 'rice' }, { _id: 'beans' }, { _id: 'rice' }]);
});

test('going back from the suggestions of a product leads through those of the product before', () => {
  openMain();
  const list = { listName: 'Produtos Sugeridos', clickSourceList: 'PRODUTOS_SUGERIDOS' };
  for (const product of ['rice', 'beans']) {
    act(() => push(Routes.productRoutes, { screen: Routes.product, params: { product: { _id: product } } }));
    act(() => navigate(Routes.productsList, { list, place: placeOf('a'), viewAux: product }));
  }
  const { productRoutes, product, productsList } = Routes;
  const suggestions = [productRoutes, [product], productsList];
  expect((open()[1] as unknown[]).slice(2)).toEqual([...suggestions, ...suggestions]);
});

test('another chat is another screen', () => {
  openMain();
  const chatOf = (_id: string) => ({ chatObject: { chat: { _id } } }) as RouteParams['chat'];
  const openChat = (_id: string) => act(() => navigate(ROOT_ROUTES.CHAT, { screen: Routes.chat, params: chatOf(_id) }));
  openChat('a');
  const first = onShow()?.key;
  openChat('b');
  expect(onShow()?.key).not.toBe(first);
  expect(onShow()?.params).toEqual(chatOf('b'));
});

test('an order has the list beneath it, and counts as the one on show above another order', () => {
  openMain();
  onChange.mockClear();
  for (const codigo of ['AGUA01', 'AGUA02']) act(() => openOrderAboveList({ pedido: { codigo } }));
  act(goBack);
  act(goBack);
  expect(
    onChange.mock.calls.map(([{ name, params }]) => [name, params && 'pedido' in params && params.pedido]),
  ).toEqual([
    [ORDERS_STACK_ROUTES.ORDER_DETAILS, { codigo: 'AGUA01' }],
    [ORDERS_STACK_ROUTES.ORDER_DETAILS, { codigo: 'AGUA02' }],
    [ORDERS_STACK_ROUTES.ORDER_DETAILS, { codigo: 'AGUA01' }],
    [ORDERS_STACK_ROUTES.ORDERS_LIST, undefined],
  ]);
});

test('a late answer leads on from its own screen alone, and closes nothing that was opened since', async () => {
  let home = {} as ReturnType<typeof useScreenNavigation>;
  openMain(() => {
    home = useScreenNavigation();
    return null;
  });
  const openInfo = (id: string) => home.navigate(Routes.placeInfo, { place: placeOf(id) });
  act(() => openCart({ _id: 'a' }));
  for (const id of ['late', 'later']) await act(async () => openInfo(id));
  expect(onShow()?.name).toBe(Routes.carrinhoLista);

  await act(async () => goBack());
  expect(onShow()).toMatchObject({ name: Routes.placeInfo, params: { place: { _id: 'later' } } });

  await act(async () => goBack());
  expect(onShow()?.name).toBe(Routes.placeLista);
  // A double press, and then a press on a screen that another one has covered.
  for (const id of ['a', 'a']) await act(async () => openInfo(id));
  await act(async () => home.navigate(Routes.placeProfile, { place: { _id: 'a' } }));
  await act(async () => goBack());
  expect(onShow()?.name).toBe(Routes.placeLista);
  act(() => {
    home.navigate(Routes.placeProfile, { place: { _id: 'b' } });
    openInfo('b');
  });
  const { placeProfile, placeInfo } = Routes;
  expect((open()[1] as unknown[]).slice(2)).toEqual([placeProfile, placeInfo]);
});

test('a dialog shows over its own screen alone, unless it stands above them all', async () => {
  const dialog = (title: string) => (
    <ModalWindow visible aria-label={title}>
      <Text>{title}</Text>
    </ModalWindow>
  );
  openMain(() => (
    <>
      {dialog('Own')}
      <AboveScreens>{dialog('Above')}</AboveScreens>
    </>
  ));
  // A window in a hidden screen counts too: a phone would show it all the same.
  const isThere = (title: string) => screen.queryByText(title, { includeHiddenElements: true });
  const show = (...titles: string[]) => waitFor(() => expect(['Own', 'Above'].filter(isThere)).toEqual(titles));
  await show('Own', 'Above');
  act(() => openCart({ _id: 'a' }));
  await show('Above');
  act(goBack);
  await show('Own', 'Above');
});
