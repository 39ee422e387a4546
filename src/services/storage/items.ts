import { withoutNulls } from '@/helpers/withoutNulls';
import { protectedStorage, protectedStorageIsSeparate, storage } from '@/platform/storage';
import type { DateTime, DeliveryAddress, Id, Reais } from '@/records';
import { LocalStorageAdapter } from './LocalStorageAdapter';
import { createProtectedStore } from './protectedStore';

const USER_TOKEN_KEY = 'TD_USUARIO_TOKEN';
const GUEST_TOKEN_KEY = 'TD_VISITANTE_TOKEN';

const adapter = new LocalStorageAdapter();

const tokenAdapter = protectedStorageIsSeparate
  ? new LocalStorageAdapter(
      createProtectedStore({ plain: storage, guarded: protectedStorage, keys: [USER_TOKEN_KEY, GUEST_TOKEN_KEY] }),
    )
  : adapter;

/** A value kept as JSON text. What is kept per user takes the user's id behind the key. */
const json = <Value>(key: string, store = adapter) => ({
  async get(userId = ''): Promise<Value | null> {
    const text = await store.getItem(key + userId);
    return text && JSON.parse(text);
  },
  set: (value: Value, userId = ''): Promise<void> => store.setItem(key + userId, JSON.stringify(value)),
  delete: (userId = ''): Promise<void> => store.removeItem(key + userId),
});

/** A value kept, and read back, as its plain text: true becomes "true". */
const text = (key: string) => ({
  get: (userId = ''): Promise<string | null> => adapter.getItem(key + userId),
  set: (value: string | boolean, userId = ''): Promise<void> => adapter.setItem(key + userId, String(value)),
  delete: (userId = ''): Promise<void> => adapter.removeItem(key + userId),
});

/** The person's choices for the missing products of an order: by missing product, null for "leave it out". */
export type OrderSuggestions = {
  orderCode: string;
  productsReplacements: Record<Id, { _id: Id; quantidade: number; preco: Reais }[] | null>;
  createdAt: DateTime;
};

// Installed apps hold values under these very keys, odd spellings included.
export const token = json<string>(USER_TOKEN_KEY, tokenAdapter);
export const visitanteToken = json<string>(GUEST_TOKEN_KEY, tokenAdapter);
const storedAddress = json<DeliveryAddress | null>('TD_USUARIO_ENDERECO_ENTREGA');
/** Some were stored just as the server had sent them, nulls included. */
export const destinoEntrega = {
  ...storedAddress,
  get: async (userId?: string) => withoutNulls(await storedAddress.get(userId)),
};
export const lastLoginCodeRequested = json<unknown>('TD_LOGINCODE_REQUESTED');
export const numeroCelular = json<string>('TD_USUARIO_CELULAR');
export const userIsSubscribedToOneSignal = text('USER_IS_SUBSCRIBED_TO_ONESIGNAL');
export const userHasSeenEmailModal = text('USER_HAS_SEEND_EMAIL_MODAL');
export const userHasSeenEditProductBanner = text('USER_HAS_SEEN_EDIT_PRODUCT_BANNER');
export const userHasSeenNewCartListModal = text('USER_HAS_SEE_NEW_CART_LIST_MODAL');
export const userHasSeenPicpayModal = text('USER_HAS_SEEN_PICPAY_MODAL');
export const userHasSeenOnboarding = text('USER_HAS_SEEN_ONBOARDING');
export const dynamicDevUrl = text('DEV_URL');
export const showCashbackBalance = json<boolean>('SHOW_CASHBACK_BALANCE');
export const orderSuggestions = json<OrderSuggestions>('ORDER_SUGGESTIONS');
