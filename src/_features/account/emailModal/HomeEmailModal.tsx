import { usePromptTurn } from '@/_features/home/usePromptTurn';
import { useAppDispatch, useAppSelector } from '@/store';
import { getEggCampaings } from '@/store/actions/eggActions';
import { emailModalMustBeShown } from '@/store/actions/navActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { EmailModal } from './EmailModal';

/** The home asks for the e-mail when the store says so; what else there is to ask comes after it. */
export function HomeEmailModal() {
  const dispatch = useAppDispatch();
  const usuarioId = useAppSelector(selectSignedInUsuario)?._id;
  const mustAppear = useAppSelector(({ nav }) => nav.emailModalMustAppear);
  const isShown = usePromptTurn(mustAppear && usuarioId !== undefined);
  if (!usuarioId) return null;
  const close = () => {
    dispatch(getEggCampaings());
    dispatch(emailModalMustBeShown(false));
  };
  return <EmailModal visible={isShown} usuarioId={usuarioId} onClose={close} />;
}
