import { useAppDispatch } from '@/store';
import { setUsuarioCellphone } from '@/store/actions/authActions';
import { showNewPhoneNumberSucessModal } from '@/store/actions/noticeActions';
import { usePutConfirmPhoneNumberUpdate } from '../queries/phoneCodes';
import type { CodeOutcomes } from './useCodeCheck';

type NumberChange = { outcomes: CodeOutcomes; onChanged: () => void };

export function useNumberChange({ outcomes, onChanged }: NumberChange) {
  const dispatch = useAppDispatch();
  const { mutate, isPending } = usePutConfirmPhoneNumberUpdate({
    onSuccess(reply) {
      if (!reply?.celular) {
        outcomes.onEmpty();
        return;
      }
      outcomes.onAccepted();
      dispatch(setUsuarioCellphone(reply.celular));
      dispatch(showNewPhoneNumberSucessModal());
      onChanged();
    },
    onError: ({ message }) => outcomes.onRejected(message.includes('invalido')),
  });
  return { changeNumber: mutate, isChangingNumber: isPending };
}
