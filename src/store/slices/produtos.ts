import type { PlaceProduct } from '@/records';
import { PRODUTO_ACTIONS, RESET_STATE } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export type ProdutosState = {
  produtosPromocaoLoading: boolean;
  produtosPromocao: PlaceProduct[];
  produtosLoading: boolean;
  produtos: PlaceProduct[];
  quantidade: number;
  produtosSazonais: PlaceProduct[];
  produtoPreco: { unitario: number; total: number; variacoes: number };
};

const initialState = (): ProdutosState => ({
  produtosPromocaoLoading: false,
  produtosPromocao: [],
  produtosLoading: false,
  produtos: [],
  quantidade: 1,
  produtosSazonais: [],
  produtoPreco: { unitario: 0, total: 0, variacoes: 0 },
});

export const produtosReducer = sliceReducer(initialState, {
  [PRODUTO_ACTIONS.PLACE_PRODUTOS_LOADING]: 'produtosLoading',
  [PRODUTO_ACTIONS.PLACE_PRODUTOS_FETCHED]: (state, produtos?: PlaceProduct[]) => ({
    produtos: produtos ?? state.produtos,
  }),
  [PRODUTO_ACTIONS.PLACE_PRODUTOS_PROMOCAO_FETCHED]: (state, produtosPromocao?: PlaceProduct[]) => ({
    produtosPromocao: produtosPromocao ?? state.produtosPromocao,
  }),
  [PRODUTO_ACTIONS.PRODUTOS_SAZONAIS_FETCHED]: 'produtosSazonais',
  [RESET_STATE]: initialState,
});
