import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, DialogFailure, PageWrapper } from '@/_components';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { Id } from '@/records';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { useSayFailure } from '@/store/useSayFailure';
import { PaymentNupayAuthCard } from '../nupay/PaymentNupayAuthCard';
import { refreshSavedCards, removeCard, useGetMyCreditCards } from '../queries/savedCards';
import { SectionTitle } from '../selection/PaymentSelectionModalSection';
import { CreditCardBox } from './CreditCardBox';
import { CreditCardOptions, useCreditCardActionSheet } from './CreditCardOptions';
import { NoCards } from './NoCards';
import { useRegisterCreditCards } from './useRegisterCreditCards';

const FAILED = 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde';

/** The person's cards and their bank, outside of any order. */
export function MyCreditCardsModal() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const params = useRouteParams(Routes.ModalMeusCartoes);
  const isNupayAuthVisible = useAppSelector(({ auth }) => auth.isNupayAuthVisible);
  const { data: cards = [], isFetching, isError, refetch } = useGetMyCreditCards();
  const [isDeleting, setIsDeleting] = useState(false);
  const [warning, setWarning] = useState('');
  const sayFailure = useSayFailure(setWarning);
  const closeWarning = () => setWarning('');
  const getCreditCards = () => void refetch();

  // A person who has registered a card returns with this parameter.
  const update = useEffectEvent(() => {
    if (params.shouldUpdateCreditCardList) refreshSavedCards();
  });
  useEffect(() => update(), [params]);

  const deleteCreditCard = async (cardId: Id) => {
    setIsDeleting(true);
    try {
      const { r } = await dispatch(removeCard(cardId));
      if (!r) sayFailure(FAILED);
    } catch (failure) {
      dispatch(sendError(eventFailureText('MyCreditCardsModal.deleteCreditCard()', failure), 72));
      sayFailure(FAILED);
    }
    setIsDeleting(false);
  };
  const { openActionSheet, options } = useCreditCardActionSheet(deleteCreditCard);

  const { verifyRequiredDataToOpenCreditCardsModal, isChecking, requiredDataFormModal } = useRegisterCreditCards({
    openCardModalStack: () =>
      navigation.navigate(Routes.cadastrarCartao, {
        getCartoesDoUsuario: refreshSavedCards,
        isFinalizacaoPagamento: false,
      }),
    onCheckFailure(failure) {
      dispatch(sendError(eventFailureText('MyCreditCardsModal.handleSubmitUserRequiredData()', failure), 73));
      setWarning(`${FAILED}.`);
    },
    refreshReport: { event: 'MyCreditCardsModal.getRefreshedUser()', code: 61 },
  });

  return (
    <>
      <PageWrapper
        barTitle="Formas de pagamento"
        chevronDirection="down"
        loading={isFetching}
        error={isError}
        handleReload={getCreditCards}
      >
        <ScrollView contentContainerStyle={styles.content}>
          {cards.length > 0 ? <SectionTitle regular="cartão de " bold="crédito" /> : <NoCards />}
          {cards.map((card) => (
            <CreditCardBox key={card._id} card={card} onEllipsisPress={() => openActionSheet(card)} />
          ))}
          <Button
            colorScheme="white"
            textOne={cards.length > 0 ? 'adicionar novo cartão' : 'cadastrar novo cartão'}
            disabled={isDeleting}
            loading={isChecking}
            onPress={verifyRequiredDataToOpenCreditCardsModal}
          />
          <View style={styles.separator} />
          {isNupayAuthVisible && <PaymentNupayAuthCard />}
        </ScrollView>
      </PageWrapper>
      <CreditCardOptions {...options} />
      <DadosBasicosScreen {...requiredDataFormModal} />
      <DialogFailure visible={warning !== ''} handleClose={closeWarning} description={warning} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(12), padding: PAGE_EDGE },
  separator: { height: 1, marginVertical: normalizeWidPx(12), backgroundColor: colors.defaultGray30 },
});
