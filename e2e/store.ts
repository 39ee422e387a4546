import type { JSHandle, Page } from '@playwright/test';
import type { RootState } from '../src/store/index.ts';
import type { KeptPaymentChoice } from '../src/store/slices/carts.ts';

type Action = { type: string; payload?: unknown };

type Store = { dispatch(action: Action): void; getState(): RootState };

/** The app offers its store beside the phone that a test plays. */
const storeOf = (page: Page): Promise<JSHandle<Store>> =>
  page.waitForFunction(() => (globalThis as typeof globalThis & { phone?: { store?: Store } }).phone?.store) as Promise<
    JSHandle<Store>
  >;

/** Hands the app's own store an action, where the way to it on the screen is not what a test is about. */
export const dispatch = async (page: Page, action: Action): Promise<void> =>
  (await storeOf(page)).evaluate((store, sent) => void store.dispatch(sent), action);

/** The route of the screen on show, as the app itself has recorded it. */
export const routeOnShow = async (page: Page): Promise<string | undefined> =>
  (await storeOf(page)).evaluate((store) => store.getState().nav.screenAtual?.routeName);

/** The place that a pressed product would be bought at, and the one whose cart is open. */
export const openPlace = async (page: Page): Promise<{ place?: string; cart?: string }> =>
  (await storeOf(page)).evaluate((store) => {
    const { place, openCartPlaceId } = store.getState().places;
    return { place: place?._id, cart: openCartPlaceId };
  });

/** Keeps a way to pay for the open cart, as the payment picker does. */
export const keepPaymentOfOpenCart = async (page: Page, choice: KeptPaymentChoice): Promise<void> =>
  (await storeOf(page)).evaluate((store, kept) => {
    const { carts, openCartPlaceId = '', littleCartIdAssociatedWithFormOfPayment: choices } = store.getState().places;
    const payload = new Map(choices).set(carts[openCartPlaceId]?.cart?._id ?? '', kept);
    store.dispatch({ type: 'SET_LITTLE_CART_ID_AND_FORM_OF_PAYMENT', payload });
  }, choice);
