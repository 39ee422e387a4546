import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { AUTH_ACTIONS } from '../../actionTypes';
import { selectSignedInUsuario } from '../../selectors';
import { sendError } from '../errorActions';
import { showGeneralErrorModal } from '../notices/overlays';
import { findInUsuario } from './findInUsuario';
import { setUsuarioData } from './flags';

export const setUsuarioScrAcceptance = (accepted: boolean) => ({
  type: AUTH_ACTIONS.SET_USUARIO_ACCEPTED_SCR_BANNER,
  payload: accepted,
});

const setSendUsuarioAcceptationIsLoading = (loading: boolean) => ({
  type: AUTH_ACTIONS.SET_USUARIO_ACCEPTANCE_IS_LOADING,
  payload: loading,
});

/** The person's answer to the question whether their credit report may be read. */
export const sendUserScrAcceptation =
  (aceitouAnaliseScr: boolean, naoAceitouAnaliseScr: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return;
    // What the server last confirmed stands until it confirms another answer.
    let accepted = usuario.aceitouAnaliseScr;
    dispatch(setSendUsuarioAcceptationIsLoading(true));
    try {
      const { r, errors } = await sendOnce(
        () => Requests.sendUserSrcAcceptation(aceitouAnaliseScr, naoAceitouAnaliseScr, usuario._id),
        () => dispatch(findInUsuario((current) => current.aceitouAnaliseScr === aceitouAnaliseScr)),
      );
      if (r) {
        accepted = aceitouAnaliseScr;
        dispatch(setUsuarioData({ ...getState().auth.usuario, aceitouAnaliseScr }));
      } else dispatch(showGeneralErrorModal(errors?.join('-')));
    } catch (failure) {
      // Not the failure itself: it holds the request's headers, and with them the token.
      const report = JSON.stringify({ error: (failure as Error).message, usuario: usuario._id });
      dispatch(showGeneralErrorModal('Por favor, tente novamente mais tarde'));
      dispatch(sendError(`ERRO AO ENVIAR SE O USUÁRIO ACEITOU OU NÃO O SCR:\n ${report}`, 38));
    }
    dispatch(setSendUsuarioAcceptationIsLoading(false));
    dispatch(setUsuarioScrAcceptance(accepted));
  };
