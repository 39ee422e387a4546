import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { setUsuarioCellphone } from '@/store/actions/authActions';
import { showNewPhoneNumberSucessModal } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { putConfirmPhoneNumberUpdate } from '../queries/phoneCodes';
import type { CodeOutcomes } from './useCodeCheck';

type NumberChange = { phoneNumber: string; outcomes: CodeOutcomes; onChanged: () => void };

/** A person who went on with the old number would open a second account at the next sign-in. */
export function useNumberChange({ phoneNumber, outcomes, onChanged }: NumberChange) {
  const dispatch = useAppDispatch();
  const token = useAppSelector(selectSignedInUsuario)?.token ?? '';
  const { isSending: isChangingNumber, send } = useSending();
  const celular = `55${phoneNumber}`;

  const findChange = async () => {
    const usuario = await Requests.getUsuarioByToken(token);
    return usuario && 'celular' in usuario && usuario.celular === celular ? { r: true, data: { celular } } : undefined;
  };

  const change = async (request: Parameters<typeof putConfirmPhoneNumberUpdate>[0]) => {
    try {
      const { data } = await sendOnce(() => putConfirmPhoneNumberUpdate(request), findChange);
      if (!data?.celular) {
        outcomes.onEmpty();
        return;
      }
      outcomes.onAccepted();
      dispatch(setUsuarioCellphone(data.celular));
      dispatch(showNewPhoneNumberSucessModal());
      onChanged();
    } catch (failure) {
      outcomes.onRejected(failure as Error, 'invalido');
    }
  };
  return {
    changeNumber: (request: Parameters<typeof change>[0]) => send(() => change(request)),
    isChangingNumber,
  };
}
