import type { Id } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import type { AppThunk } from '@/store';
import { selectCarrinhoOfPlace, selectSignedInUsuario } from '@/store/selectors';

/** Keeps a record of who was told that a place has no delivery window left. */
export const registerSoldOutNotice =
  (placeId: Id): AppThunk =>
  (_dispatch, getState) => {
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_VISUALIZA_AVISO_AGENDAMENTOS_ESGOTADOS', {
      placeId,
      userId: selectSignedInUsuario(getState())?._id,
      carrinhoId: selectCarrinhoOfPlace(placeId)(getState())?._id,
    });
  };
