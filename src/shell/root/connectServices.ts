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
  HttpClientAdapter.getInstance().interceptResponse(handleAdapterResponseSuccess, handleAdapterResponseError);
  setFailureHandlers({
    getConnectionType: () => getState().system.connectionType,
    getUsuario: () => getState().auth.usuario,
    // Nobody is inside yet when a firewall refuses the first screens: signed out, they would only ask again, for ever. What
    // they lack is a token of the guest that still counts.
    logOut() {
      const { usuario, visitanteLogado, visitante } = getState().auth;
      if (usuario?._id || visitanteLogado) dispatch(logOut());
      else if (visitante) dispatch(checkVisitanteToken());
    },
    avisoManutencao: () => void dispatch(avisoManutencao()),
    withoutNetwork: () => void dispatch(withoutNetwork()),
    // A way to try again that is on offer stays: the report of that very failure gets lost too, and a little later.
    apiConnectionError() {
      if (!getState().notification.apiConnectionErrorOptions?.fn) dispatch(apiConnectionError());
    },
  });
}
