/*
 * Loads a menu category's products into the store. Each call empties the list first, then fills it
 * only if no newer call has begun and the same place is still open.
 */
import type { Id } from '@/records';
import { listOf } from '@/services/dataOf';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { PRODUTO_ACTIONS } from '../actionTypes';

const loads = latestOnly();

/** Loads the products of one menu category; those of the category before are not shown under its name. */
export const getProdutosByCategoriaId =
  (placeId: Id, categoriaId: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const load = loads.begin();
    const { place } = getState().places;
    // The open place is compared by id, as its record may be replaced meanwhile. Leaving the place
    // drops the products, but the load below still ends its flag.
    const isWanted = () => load.isCurrent() && getState().places.place?._id === place?._id;
    dispatch({ type: PRODUTO_ACTIONS.PLACE_PRODUTOS_LOADING, payload: true });
    dispatch({ type: PRODUTO_ACTIONS.PLACE_PRODUTOS_FETCHED, payload: [] });
    try {
      const produtos = listOf((await Requests.getProdutosByCategoriaId(placeId, categoriaId)) ?? []);
      if (isWanted()) dispatch({ type: PRODUTO_ACTIONS.PLACE_PRODUTOS_FETCHED, payload: produtos });
    } catch {
      // The category stays empty.
    }
    if (load.isCurrent()) dispatch({ type: PRODUTO_ACTIONS.PLACE_PRODUTOS_LOADING, payload: false });
  };
