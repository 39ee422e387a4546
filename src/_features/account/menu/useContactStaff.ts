import { useMissingBasicData } from '@/_features/basicData/useMissingBasicData';
import type { Usuario } from '@/records';
import { useSending } from '@/services/hooks';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { setUsuarioName } from '@/store/actions/authActions';
import { tellFailure } from '@/store/actions/noticeActions';

/** The staff needs the person's name, CPF and e-mail to answer: `basicDataSheet` first asks for what is missing. */
export function useContactStaff() {
  const dispatch = useAppDispatch();
  const { find, ask, sheet } = useMissingBasicData('falar com o time lumeco');
  const navigation = useScreenNavigation();
  const { isSending: isChecking, send } = useSending();

  const openTopics = () => navigation.navigate(ROOT_ROUTES.FEEDBACK);

  const checkData = async () => {
    try {
      const missing = await find();
      if (!navigation.isFocused()) return;
      if (missing) ask(missing);
      else openTopics();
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
