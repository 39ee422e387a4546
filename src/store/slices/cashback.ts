import type { CashbackBalance } from '@/records';
import { CASHBACK_ACTIONS } from '../actionTypes';
import { type Changes, initialValues, sliceReducer } from './sliceReducer';

type CashbackState = {
  isCashbackVisible: boolean;
  availableBalance: CashbackBalance | undefined;
  pendingBalance: CashbackBalance | undefined;
};

const initialState = (): CashbackState => ({
  isCashbackVisible: false,
  availableBalance: undefined,
  pendingBalance: undefined,
});

const changes = {
  [CASHBACK_ACTIONS.SET_IS_CASHBACK_VISIBLE]: 'isCashbackVisible',
  [CASHBACK_ACTIONS.SET_CASHBACK_AVAILABLE_BALANCE]: 'availableBalance',
  [CASHBACK_ACTIONS.SET_CASHBACK_PENDING_BALANCE]: 'pendingBalance',
} as const satisfies Changes<CashbackState>;

export const cashbackReducer = sliceReducer(initialState, changes);

export const forgetCashback = initialValues(initialState, changes);
