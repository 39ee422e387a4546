import { useEffect, useEffectEvent } from 'react';
import { FailsAlone } from '@/_components/failsAlone';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { useAppDispatch, useAppSelector } from '@/store';
import { getEggCampaings } from '@/store/actions/eggActions';
import { emailModalMustBeShown } from '@/store/actions/navActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { EmailModal } from './EmailModal';

/** Asks for the e-mail on the home, when the store says so. Campaigns with questions are loaded once it closes. */
export function HomeEmailModal() {
  const dispatch = useAppDispatch();
  const { _id: usuarioId, email } = useAppSelector(selectSignedInUsuario) ?? {};
  const mustAppear = useAppSelector(({ nav }) => nav.emailModalMustAppear);
  const isShown = usePromptTurn(mustAppear && usuarioId !== undefined);
  const close = () => {
    dispatch(getEggCampaings());
    dispatch(emailModalMustBeShown(false));
  };
  // While the question waits for the home, the person may give their e-mail on another screen.
  const isAnswered = mustAppear && !isShown && Boolean(email);
  const withdraw = useEffectEvent(close);
  useEffect(() => {
    if (isAnswered) withdraw();
  }, [isAnswered]);

  if (!usuarioId) return null;
  return (
    <FailsAlone subject={String(mustAppear)} onFailure={close}>
      <EmailModal visible={isShown} usuarioId={usuarioId} onClose={close} />
    </FailsAlone>
  );
}
