/*
 * Drives the navigation helpers against a real container holding a small tree of empty screens,
 * registered under the app's own route names. A test mounts the tree with `openMain`, calls
 * helpers inside `act` so that state settles, then reads the result back through the shared
 * `navigationRef`. `open` gives the whole tree of open routes, `onShow` the focused one. The first
 * test mounts nothing, so its calls meet a ref without a container.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { type Screens, StackOfScreens } from '@/_components/stackOfScreens';
import { isRouteOpen, navigate, navigationRef, openCart, resetToPlace, returnTo, rootNestedNavigateToOrder } from '.';
import { ORDERS_STACK_ROUTES, ROOT_ROUTES, Routes } from './routes';

const Empty = () => null;

/** A navigator with the same names as the app's, and nothing to see. */
const stack = (screens: Screens) => () => <StackOfScreens screens={screens} />;

const Orders = stack({ [ORDERS_STACK_ROUTES.ORDERS_LIST]: Empty, [ORDERS_STACK_ROUTES.ORDER_DETAILS]: Empty });
/**
 * `stack` returns a new component type at each call. The calls stand outside any component, so the
 * types stay the same while the tree re-renders and no screen loses its state.
 */
const openMain = (Home = Empty) =>
  render(
    <NavigationContainer ref={navigationRef}>
      <StackOfScreens
        screens={{
          [ROOT_ROUTES.MAIN]: stack({
            [Routes.tabMainFlow]: stack({ [Routes.placeLista]: Home, [Routes.pedidos]: Orders }),
            [Routes.placeProfile]: Empty,
            [Routes.carrinhoLista]: Empty,
          }),
          [ROOT_ROUTES.COUPON]: stack({ [Routes.couponModal]: Empty }),
        }}
      />
    </NavigationContainer>,
  );

type Route = { name: string; params?: object; state?: { routes: Route[] } };
/**
 * `flatMap` flattens one level only, so a navigator's children stay a nested array behind its
 * name: `a` holding `b` gives `['a', ['b']]`. A navigator that has no state yet gives its name
 * alone.
 */
const names = (routes: Route[] = []): unknown[] =>
  routes.flatMap(({ name, state }) => (state ? [name, names(state.routes)] : [name]));
const open = () => names(navigationRef.getRootState()?.routes as Route[]);
const onShow = () => navigationRef.getCurrentRoute();

test('nothing happens where no screen is', () => {
  expect(() => navigate(Routes.placeLista)).not.toThrow();
  expect(isRouteOpen(Routes.carrinhoLista)).toBe(false);
});

test('the first screen can lead on as it mounts', () => {
  openMain(() => {
    // React runs a child's effects before its parents', so this call comes before the container's
    // own effects.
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
  // Same id as the open cart: the profile above it closes, and the new flag joins the earlier one.
  cartOf('a', { isLatestShoppingCartsVisible: true });
  expect(onShow()?.params).toEqual({
    place: { _id: 'a' },
    comesFromMyOrderScreen: true,
    isLatestShoppingCartsVisible: true,
  });
  expect(isRouteOpen(Routes.placeProfile)).toBe(false);

  // Another id opens a second cart, which takes no flags from the first.
  cartOf('b');
  expect(onShow()?.params).toEqual({ place: { _id: 'b' } });
  act(() => navigate(Routes.placeProfile, { place: { _id: 'b' } }));
  // Named without an id, the route leads to the nearest cart, `b`, not `a`.
  act(() => returnTo(Routes.carrinhoLista));
  expect(onShow()?.params).toEqual({ place: { _id: 'b' } });
  expect(open()).toEqual([
    ROOT_ROUTES.MAIN,
    [Routes.tabMainFlow, [Routes.placeLista], Routes.carrinhoLista, Routes.carrinhoLista],
  ]);
});

test('the way back to a place leaves only the tabs beneath it', () => {
  openMain();
  act(() => openCart({ _id: 'a' }));
  act(() => navigate(ROOT_ROUTES.COUPON));
  act(() => resetToPlace({ place: { _id: 'a' } }));
  expect(open()).toEqual([ROOT_ROUTES.MAIN, [Routes.tabMainFlow, [Routes.placeLista], Routes.placeProfile]]);
  expect(onShow()?.params).toEqual({ place: { _id: 'a' } });
});

test('an order opens above its list, without the flags of an earlier visit', () => {
  jest.useFakeTimers();
  openMain();
  act(() => navigate(Routes.tabMainFlow, { screen: Routes.pedidos }));
  act(() => rootNestedNavigateToOrder({ pedido: { codigo: 'AGUA01' }, refreshScreen: true }));
  // The order opens at 400 ms: at 399 the list is still on show.
  act(() => jest.advanceTimersByTime(399));
  expect(onShow()?.name).toBe(ORDERS_STACK_ROUTES.ORDERS_LIST);
  act(() => jest.advanceTimersByTime(1));
  expect(onShow()).toMatchObject({ name: ORDERS_STACK_ROUTES.ORDER_DETAILS, params: { refreshScreen: true } });
  act(() => rootNestedNavigateToOrder({ pedido: { codigo: 'AGUA01' } }));
  act(() => jest.advanceTimersByTime(400));
  // `toEqual` would catch a leftover flag: `refreshScreen` was true on the visit before.
  expect(onShow()?.params).toEqual({
    pedido: { codigo: 'AGUA01' },
    refreshScreen: false,
    orderTimerToConfirmReplacementsEnded: false,
    orderReplacementsMadeSuccessfully: false,
  });
  jest.useRealTimers();
});
