import { MUST_UPDATE_APP } from '@/config/constants';
import type { Usuario } from '@/records';
import { latestOnly } from '@/services/latest';
import { Requests } from '@/services/requests';
import type { AppThunk } from '@/store';
import { selectSignedInUsuario } from '../../selectors';
import { forgetOneClickPaymentOfCarts } from '../cart/payment';
import { failureText, sendError } from '../errorActions';
import { openUpdateAppModal } from '../notices/overlays';
import { setUsuario } from './adoption';
import { setUsuarioCellphone, setUsuarioData, setUsuarioHasSeenPrivacyPolitic } from './flags';
import { withoutToken } from './withoutToken';

const refreshes = latestOnly();

/** The record with what the server may have changed; its switches and token stay. */
const renewed = (usuario: Usuario, reply: Usuario): Usuario => ({
  ...usuario,
  nome: reply.nome,
  cpf: reply.cpf,
  celular: reply.celular,
  email: reply.email,
  isCientePoliticaPrivacidade: reply.isCientePoliticaPrivacidade,
  aceitouAnaliseScr: reply.aceitouAnaliseScr,
  socialName: reply.socialName,
  birthday: reply.birthday,
  gender: reply.gender,
});

/**
 * Resolves to the person's record from the server, to the one in the store when the server gives none, or to null when
 * nobody is signed in.
 */
export const refreshUsuarioData =
  (askLocationPermission?: boolean, noLocation?: string): AppThunk<Promise<Usuario | null>> =>
  async (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (!usuario) return null;
    const refresh = refreshes.begin();
    try {
      const reply = await Requests.getUsuarioByToken(usuario.token);
      if (reply && '_id' in reply) {
        const copy = renewed(selectSignedInUsuario(getState()) ?? usuario, reply);
        if (refresh.isCurrent()) dispatch(setUsuario(copy, askLocationPermission, noLocation));
        return copy;
      }
      if (!reply?.errors) throw new Error('The reply is empty');
      if (reply.errors[0] === MUST_UPDATE_APP) dispatch(openUpdateAppModal());
      return null;
    } catch (failure) {
      const report = JSON.stringify({ usuario: withoutToken(usuario) });
      dispatch(sendError(`authActions.refreshUsuarioData() (). ${failureText(failure)}${report}`, 6));
      return usuario;
    }
  };

/**
 * Takes over what the person has changed on another phone, their switches included. Unlike a refresh it tells the server and
 * the services nothing of this phone, and a failure is told to nobody.
 */
export const followUsuario = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { usuarioCellphone } = getState().auth;
  const usuario = selectSignedInUsuario(getState());
  if (!usuario) return;
  const reply = await Requests.getUsuarioByToken(usuario.token, { isLossTold: true }).catch(() => undefined);
  // What this phone has changed meanwhile is newer, and so is another session.
  const isSame = selectSignedInUsuario(getState()) === usuario && getState().auth.usuarioCellphone === usuarioCellphone;
  if (!reply || !('_id' in reply) || !isSame) return;
  const { cashbackAtivo, isNuPayAuthorized, celular, isCientePoliticaPrivacidade } = reply;
  dispatch(setUsuarioData({ ...renewed(usuario, reply), cashbackAtivo, isNuPayAuthorized }));
  dispatch(setUsuarioCellphone(celular));
  dispatch(setUsuarioHasSeenPrivacyPolitic(isCientePoliticaPrivacidade));
  if (!isNuPayAuthorized) dispatch(forgetOneClickPaymentOfCarts());
};
