import { useMissingBasicData } from '@/_features/basicData/useMissingBasicData';
import type { Usuario } from '@/records';
import { useSending } from '@/services/hooks';
import { navigate } from '@/services/navigation';
import { ROOT_ROUTES } from '@/services/navigation/routes';
import { useWhenOnShow } from '@/services/navigation/useWhenOnShow';
import { useAppDispatch } from '@/store';
import { setUsuarioName } from '@/store/actions/authActions';
import { tellFailure } from '@/store/actions/noticeActions';

const openTopics = () => navigate(ROOT_ROUTES.FEEDBACK);

/** The staff answers by e-mail, and to people it knows: what is missing is asked for first, in `basicDataSheet`. */
export function useContactStaff() {
  const dispatch = useAppDispatch();
  const { find, ask, sheet } = useMissingBasicData('falar com o time lumeco');
  const whenOnShow = useWhenOnShow();
  const { isSending: isChecking, send } = useSending();

  const checkData = async () => {
    try {
      const missing = await find();
      whenOnShow(() => (missing ? ask(missing) : openTopics()));
    } catch {
      dispatch(tellFailure());
    }
  };

  return {
    contactStaff: () => send(checkData),
    isChecking,
    basicDataSheet: {
      ...sheet,
      onSuccess(saved?: Partial<Usuario>) {
        sheet.onCancel();
        if (saved?.nome) dispatch(setUsuarioName(saved.nome));
        openTopics();
      },
    },
  };
}
