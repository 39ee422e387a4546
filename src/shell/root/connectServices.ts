import {
  handleAdapterResponseError,
  handleAdapterResponseSuccess,
  setFailureHandlers,
} from '@/services/http/failureRouting';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import type { AppStore } from '@/store';
import { checkVisitanteToken, logOut } from '@/store/actions/authActions';
import { apiConnectionError, avisoManutencao, withoutNetwork } from '@/store/actions/noticeActions';

/** The services know neither the session nor the notices: what a failed request sets off is handed down to them here. */
export function connectServices({ getState, dispatch }: AppStore): void {
  /** Its view is on show, and a notice would ask to try again what is done. */
  const isOrderPlaced = () => Boolean(getState().notification.carrinhoFinalizandoResult);

  HttpClientAdapter.getInstance().interceptResponse(handleAdapterResponseSuccess, handleAdapterResponseError);
  setFailureHandlers({
    getConnectionType: () => getState().system.connectionType,
    getUsuario: () => getState().auth.usuario,
    // When a firewall refuses the requests of the sign-in screens, nobody is signed in yet: a log-out would make these
    // screens ask again, for ever. What they lack is a guest token that still counts.
    logOut() {
      const { usuario, visitanteLogado, visitante } = getState().auth;
      if (usuario?._id || visitanteLogado) dispatch(logOut());
      else if (visitante) dispatch(checkVisitanteToken());
    },
    avisoManutencao: () => void dispatch(avisoManutencao()),
    withoutNetwork() {
      if (!isOrderPlaced()) dispatch(withoutNetwork());
    },
    // Keeps a notice that offers another try: the report of that same failure gets lost too, a little later, and would
    // replace it.
    apiConnectionError() {
      if (!getState().notification.apiConnectionErrorOptions?.fn && !isOrderPlaced()) dispatch(apiConnectionError());
    },
  });
}
