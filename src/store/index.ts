import { combineReducers, configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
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

export const rootReducer = combineReducers({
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

export const setupStore = (preloadedState?: Partial<RootState>) =>
  configureStore({
    reducer: rootReducer,
    preloadedState,
    devTools: false,
    // The state holds a map that is changed in place, and a retry function.
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ immutableCheck: false, serializableCheck: false, actionCreatorCheck: false }).concat(
        promiseMiddleware,
      ),
  });

export const store = setupStore();

export type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];

/** An asynchronous store action: dispatching it calls it and gives back what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
