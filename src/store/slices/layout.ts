import { LAYOUT_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type LayoutState = {
  tabBarVisible: boolean;
  /** Online payment is offered to this person. */
  pagamentoOnlineVisible: boolean;
};

const initialState = (): LayoutState => ({ tabBarVisible: true, pagamentoOnlineVisible: true });

export const layoutReducer = sliceReducer(initialState, {
  [LAYOUT_ACTIONS.TAB_BAR_VISIBLE]: 'tabBarVisible',
  [LAYOUT_ACTIONS.PGTO_ONLINE_VISIBLE]: 'pagamentoOnlineVisible',
});
