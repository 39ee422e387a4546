import { ModalWindow } from '@/_components';
import { FailsAlone } from '@/_components/failsAlone';
import { lazyScreen } from '@/_components/lazyScreen';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeLikeDislike } from '@/store/actions/eggLikeDislikeActions';

const LikeDislikeModal = lazyScreen(() => import('./likeDislike/LikeDislikeModal'), 'LikeDislikeModal', null);

/** The question that is answered with a thumb, over whatever screen is open. On the home it waits for its turn. */
export function EggComponents() {
  const dispatch = useAppDispatch();
  const isAsked = useAppSelector(({ eggLikeDislike }) => eggLikeDislike.likeOrdDislikeModalIsVisible);
  const campaign = useAppSelector(({ egg }) => egg.askingCampaigns.LIKE_DISLIKE);
  const question = useAppSelector(({ eggLikeDislike }) => eggLikeDislike.question);
  const isHomeOnShow = useAppSelector(({ nav }) => nav.screenAtual?.routeName === Routes.placeLista);
  const isItsTurn = usePromptTurn(isAsked && isHomeOnShow);
  const isVisible = isAsked && (isItsTurn || !isHomeOnShow);
  const close = () => dispatch(closeLikeDislike());
  return (
    <FailsAlone subject={campaign} onFailure={close}>
      <ModalWindow visible={isVisible} animationType="none" onRequestClose={close} aria-label={question ?? ''}>
        {/* A question that takes another one's place starts afresh. */}
        <LikeDislikeModal key={campaign} />
      </ModalWindow>
    </FailsAlone>
  );
}
