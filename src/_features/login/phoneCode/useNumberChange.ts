import { useMutation } from '@/services/cache';
import { sendOnce } from '@/services/http/lostReply';
import { useAppDispatch } from '@/store';
import { findInUsuario } from '@/store/actions/auth/findInUsuario';
import { setUsuarioCellphone } from '@/store/actions/authActions';
import { showNewPhoneNumberSucessModal } from '@/store/actions/noticeActions';
import { putConfirmPhoneNumberUpdate } from '../queries/phoneCodes';
import type { CodeOutcomes } from './useCodeCheck';

type NumberChange = { phoneNumber: string; outcomes: CodeOutcomes; onChanged: () => void };

/**
 * Changes the person's number with the code that was sent to it. After a lost reply their record tells whether it has
 * changed: a person who kept to the old number would open a second account with it at the next sign-in.
 */
export function useNumberChange({ phoneNumber, outcomes, onChanged }: NumberChange) {
  const dispatch = useAppDispatch();
  const celular = `55${phoneNumber}`;

  const findChange = async () => {
    const isChanged = await dispatch(findInUsuario((usuario) => usuario.celular === celular));
    return isChanged && { r: true, data: { celular } };
  };

  // A code that is typed while another one is being checked is sent, too.
  const { mutate, isPending } = useMutation({
    async mutationFn(request: Parameters<typeof putConfirmPhoneNumberUpdate>[0]) {
      const { data } = await sendOnce(() => putConfirmPhoneNumberUpdate(request), findChange);
      if (!data?.celular) return false;
      dispatch(setUsuarioCellphone(data.celular));
      dispatch(showNewPhoneNumberSucessModal());
      return true;
    },
    onSuccess(isChanged) {
      if (!isChanged) {
        outcomes.onEmpty();
        return;
      }
      outcomes.onAccepted();
      onChanged();
    },
    onError: (failure, { code }) => outcomes.onRejected(failure, 'invalido', code),
  });
  return { changeNumber: mutate, isChangingNumber: isPending };
}
