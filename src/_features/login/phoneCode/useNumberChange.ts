import { isUnanswered } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { setUsuarioCellphone } from '@/store/actions/authActions';
import { closeApiConnectionError, showNewPhoneNumberSucessModal } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { usePutConfirmPhoneNumberUpdate } from '../queries/phoneCodes';
import type { CodeOutcomes } from './useCodeCheck';

type NumberChange = { outcomes: CodeOutcomes; onChanged: () => void };

/**
 * The number that the person signs in with by now, if it changed although the reply to that was lost. A person who went
 * on with the old one would open a second account at the next sign-in.
 */
const numberAfterLoss =
  (failure: unknown): AppThunk<Promise<string | undefined>> =>
  async (_dispatch, getState) => {
    const token = selectSignedInUsuario(getState())?.token;
    if (!token || !isUnanswered(failure)) return undefined;
    const usuario = await Requests.getUsuarioByToken(token).catch(() => undefined);
    const celular = usuario && 'celular' in usuario ? usuario.celular : undefined;
    return celular === getState().auth.usuarioCellphone ? undefined : celular;
  };

export function useNumberChange({ outcomes, onChanged }: NumberChange) {
  const dispatch = useAppDispatch();

  const accept = (celular: string) => {
    outcomes.onAccepted();
    dispatch(setUsuarioCellphone(celular));
    dispatch(showNewPhoneNumberSucessModal());
    onChanged();
  };

  const { mutate, isPending } = usePutConfirmPhoneNumberUpdate({
    onSuccess(reply) {
      if (reply?.celular) accept(reply.celular);
      else outcomes.onEmpty();
    },
    async onError(failure) {
      const celular = await dispatch(numberAfterLoss(failure));
      if (!celular) {
        outcomes.onRejected(failure, 'invalido');
        return;
      }
      dispatch(closeApiConnectionError());
      accept(celular);
    },
  });
  return { changeNumber: mutate, isChangingNumber: isPending };
}
