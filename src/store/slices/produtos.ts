import type { PlaceProduct } from '@/records';
import { PRODUTO_ACTIONS, RESET_STATE } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

type ProdutosState = { produtosSazonais: PlaceProduct[] };

const initialState = (): ProdutosState => ({ produtosSazonais: [] });

export const produtosReducer = sliceReducer(initialState, {
  [PRODUTO_ACTIONS.PRODUTOS_SAZONAIS_FETCHED]: 'produtosSazonais',
  [RESET_STATE]: initialState,
});
