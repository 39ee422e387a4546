import { LAYOUT_ACTIONS } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

type LayoutState = {
  /** Online payment is offered to this person. */
  pagamentoOnlineVisible: boolean;
};

const initialState = (): LayoutState => ({ pagamentoOnlineVisible: true });

export const layoutReducer = sliceReducer(initialState, {
  [LAYOUT_ACTIONS.PGTO_ONLINE_VISIBLE]: 'pagamentoOnlineVisible',
});
