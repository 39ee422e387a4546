import { useSending } from '@/services/hooks';
import { sendOnce } from '@/services/http/lostReply';
import { useAppDispatch } from '@/store';
import { findInUsuario } from '@/store/actions/auth/findInUsuario';
import { setUsuarioCellphone } from '@/store/actions/authActions';
import { showNewPhoneNumberSucessModal } from '@/store/actions/noticeActions';
import { putConfirmPhoneNumberUpdate } from '../queries/phoneCodes';
import type { CodeOutcomes } from './useCodeCheck';

type NumberChange = { phoneNumber: string; outcomes: CodeOutcomes; onChanged: () => void };

/** A person who went on with the old number would open a second account at the next sign-in. */
export function useNumberChange({ phoneNumber, outcomes, onChanged }: NumberChange) {
  const dispatch = useAppDispatch();
  const { isSending: isChangingNumber, send } = useSending();
  const celular = `55${phoneNumber}`;

  const findChange = async () => {
    const found = await dispatch(findInUsuario((usuario) => usuario.celular === celular));
    return found && { ...found, data: { celular } };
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
      outcomes.onRejected(failure as Error, 'invalido', request.code);
    }
  };
  return {
    changeNumber: (request: Parameters<typeof change>[0]) => send(() => change(request)),
    isChangingNumber,
  };
}
