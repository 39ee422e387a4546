import { useRef, useState } from 'react';
import { useIsOpen } from '@/services/hooks';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { refreshSavedCards } from '../queries/savedCards';
import { type CardForm, panOf } from './cardForm';
import { currentCardSender } from './cardSender';
import { CardNotSaved, SAVE_FAILED, saveByGateway, saveByVault, type TakeStep } from './saveCard';

class PersonHasLeft extends Error {}

/** Saves a card through the vault or the gateway, whichever the server has chosen, and leads on from the screen. */
export function useSaveCard() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { isFinalizacaoPagamento, getCartoesDoUsuario } = useRouteParams(Routes.cadastrarCartao);
  const usuario = useAppSelector(selectSignedInUsuario);
  const [isSaving, setIsSaving] = useState(false);
  const [sender] = useState(currentCardSender);
  const isBusy = useRef(false);
  const isOpen = useIsOpen();

  const take: TakeStep = async (step, failureText, report) => {
    if (!isOpen()) throw new PersonHasLeft();
    try {
      return await step();
    } catch (failure) {
      throw new CardNotSaved(failureText, (failure as Error).message, report);
    }
  };

  const rest = () => {
    isBusy.current = false;
    setIsSaving(false);
  };

  const goOn = (cvv: string, truncatedCard: string | undefined, isCharged: boolean) => {
    rest();
    if (isCharged && truncatedCard) {
      navigation.navigate(Routes.validateCardRegistration, {
        cvv,
        truncatedCard,
        getCartoesDoUsuario,
        isFinalizacaoPagamento,
      });
      return;
    }
    if (!isFinalizacaoPagamento) navigation.navigate(Routes.ModalMeusCartoes, { shouldUpdateCreditCardList: true });
    getCartoesDoUsuario?.();
  };

  const fail = (failure: unknown) => {
    if (failure instanceof PersonHasLeft) return;
    // Other failures have only English texts, for developers.
    const { message, report } = failure instanceof CardNotSaved ? failure : new CardNotSaved(SAVE_FAILED);
    if (report) dispatch(sendError(eventFailureText(report.event, report.text), report.code));
    dispatch(showGeneralErrorModal(message));
    rest();
  };

  const saveCreditCard = async (card: CardForm) => {
    // Two quick presses come before the first of them is drawn, and each would charge the card.
    if (isBusy.current || !usuario) return;
    isBusy.current = true;
    setIsSaving(true);
    const { isActive = false, is2FaEnabled = false } = usuario.hints?.braintree ?? {};
    try {
      const { truncatedCard } =
        (await take(() => sender.findSaved(panOf(card)), SAVE_FAILED)) ??
        (await (isActive ? saveByVault(card, take, sender, usuario._id) : saveByGateway(card, take, sender)));
      navigation.whenOnShow(() => goOn(card.cvv, truncatedCard, !isActive || is2FaEnabled));
    } catch (failure) {
      fail(failure);
    } finally {
      // In any case: the card may have been saved although the person has left, or was told of a failure.
      refreshSavedCards();
    }
  };

  return { saveCreditCard, isSaving };
}
