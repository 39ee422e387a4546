import { useDispatch, useSelector } from 'react-redux';
import {
  applyMiddleware,
  combineReducers,
  legacy_createStore,
  type Reducer,
  type Store,
  type UnknownAction,
} from 'redux';
import { thunk } from 'redux-thunk';
import { promiseMiddleware } from './promiseMiddleware';
import { authReducer } from './slices/auth';
import { bannersReducer } from './slices/banners';
import { cashbackReducer } from './slices/cashback';
import { chatReducer } from './slices/chat';
import { couponReducer } from './slices/coupon';
import { eggReducer } from './slices/egg';
import { eggLikeDislikeReducer } from './slices/eggLikeDislike';
import { layoutReducer } from './slices/layout';
import { locationReducer } from './slices/location';
import { navReducer } from './slices/nav';
import { notificationReducer } from './slices/notification';
import { placesReducer } from './slices/places';
import { produtosReducer } from './slices/produtos';
import { systemReducer } from './slices/system';

const rootReducer = combineReducers({
  nav: navReducer,
  auth: authReducer,
  cashback: cashbackReducer,
  coupon: couponReducer,
  location: locationReducer,
  places: placesReducer,
  system: systemReducer,
  produtos: produtosReducer,
  notification: notificationReducer,
  layout: layoutReducer,
  egg: eggReducer,
  banners: bannersReducer,
  eggLikeDislike: eggLikeDislikeReducer,
  chat: chatReducer,
});

export type RootState = ReturnType<typeof rootReducer>;

/** Every action type with the payload that its slice expects. The tables of the slices say it once, for reducers and `dispatch`. */
export type StoreAction = Parameters<typeof rootReducer>[1];

export type AppStore = Omit<Store<RootState, StoreAction>, 'dispatch'> & { dispatch: AppDispatch };

export function setupStore(preloadedState?: Partial<RootState>): AppStore {
  // `configureStore` would bring a toolkit along of which the app uses nothing else.
  const store = legacy_createStore(
    rootReducer as unknown as Reducer<RootState, UnknownAction, Partial<RootState>>,
    preloadedState,
    applyMiddleware(thunk, promiseMiddleware),
  );
  // Redux's own types would let any action pass.
  return store as unknown as AppStore;
}

export const store = setupStore();

/** An asynchronous store action: dispatching it calls it and gives back what it returns. */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export interface AppDispatch {
  <Result>(action: AppThunk<Result>): Result;
  /** What the promise resolves to is dispatched in its turn. */
  <Result>(action: Promise<AppThunk<Result>>): Promise<Awaited<Result>>;
  <Action extends StoreAction>(action: Promise<Action>): Promise<Action>;
  <Action extends StoreAction>(action: Action): Action;
  <Result, Action extends StoreAction>(action: AppThunk<Result> | Action): Result | Action;
}

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
