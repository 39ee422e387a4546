import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Icon, Loader, ReloadLine, Text, Touchable } from '@/_components';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { SIGLA_GATEWAY } from '@/config/constants';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { CreditCard, Id, PaymentMethod, PaymentSelection } from '@/records';
import { navigateNestedNavigator } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { CreditCardBox } from '../savedCards/CreditCardBox';
import { CreditCardOptions, useCreditCardActionSheet } from '../savedCards/CreditCardOptions';
import { NoCards } from '../savedCards/NoCards';
import { useRegisterCreditCards } from '../savedCards/useRegisterCreditCards';
import { PaymentSelectionModalSection, SectionTitle } from './PaymentSelectionModalSection';

const SHORT_LIST = 3;

type PaymentSelectionModalOnlineTabProps = {
  carteirasDigitais: PaymentMethod[];
  /** Missing until they have been loaded. */
  creditCards?: CreditCard[];
  isLoadingCreditCards: boolean;
  getCreditCards: () => void;
  /** Saved cards can be charged here. */
  isGatewayActive: boolean;
  isOnlinePaymentOnly: boolean;
  handlePaymentPress: (selection: PaymentSelection) => void;
  handleDeleteCreditCard: (cardId: Id) => Promise<void>;
  loadingDeleteCreditCard: boolean;
  openRegisterCreditCardCallback: () => void;
  onCreditCardRegisteredCallback: () => void;
};

/** What is paid in the app: wallets and saved cards. */
export function PaymentSelectionModalOnlineTab({
  carteirasDigitais,
  isGatewayActive,
  isOnlinePaymentOnly,
  handlePaymentPress,
  ...cards
}: PaymentSelectionModalOnlineTabProps) {
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {isOnlinePaymentOnly && <Text style={styles.centred}>Este estabelecimento aceita apenas pagamento online</Text>}
      <PaymentSelectionModalSection
        title={{ regular: 'pagamento ', bold: 'rápido' }}
        paymentMethods={carteirasDigitais}
        handlePaymentMethodPress={handlePaymentPress}
      />
      {isGatewayActive && <SavedCards handlePaymentPress={handlePaymentPress} {...cards} />}
    </ScrollView>
  );
}

type SavedCardsProps = Omit<
  PaymentSelectionModalOnlineTabProps,
  'carteirasDigitais' | 'isGatewayActive' | 'isOnlinePaymentOnly'
>;

function SavedCards({
  creditCards,
  isLoadingCreditCards,
  getCreditCards,
  handlePaymentPress,
  handleDeleteCreditCard,
  loadingDeleteCreditCard,
  openRegisterCreditCardCallback,
  onCreditCardRegisteredCallback,
}: SavedCardsProps) {
  const { openActionSheet, options } = useCreditCardActionSheet(handleDeleteCreditCard);
  const { verifyRequiredDataToOpenCreditCardsModal, isChecking, requiredDataFormModal } = useRegisterCreditCards({
    openCardModalStack() {
      openRegisterCreditCardCallback();
      navigateNestedNavigator(
        ROOT_ROUTES.CARDS,
        { getCartoesDoUsuario: onCreditCardRegisteredCallback, isFinalizacaoPagamento: true },
        Routes.cadastrarCartao,
      );
    },
  });
  // The list that the person has unfolded. When the cards have changed it is short again.
  const [expandedList, setExpandedList] = useState<CreditCard[]>();
  const showAllCreditCards = !creditCards || creditCards.length <= SHORT_LIST || creditCards === expandedList;
  const creditCardsFormatted = showAllCreditCards ? creditCards : creditCards.slice(0, SHORT_LIST);

  return (
    <View style={styles.cards}>
      <SectionTitle regular="cartão de " bold="crédito" />
      {creditCardsFormatted?.map((card) => (
        <CreditCardBox
          key={card._id}
          card={card}
          onCardPress={() =>
            handlePaymentPress({
              paymentMethod: { cartao: card, pagamentoOnline: true, sigla: SIGLA_GATEWAY },
              changeValue: 0,
            })
          }
          onEllipsisPress={() => openActionSheet(card)}
        />
      ))}
      {creditCards?.length === 0 && <NoCards />}
      {!creditCards &&
        (isLoadingCreditCards ? (
          <Loader />
        ) : (
          <ReloadLine text="Não foi possível carregar os seus cartões." onReload={getCreditCards} />
        ))}
      {!showAllCreditCards && (
        <Touchable onPress={() => setExpandedList(creditCards)} style={styles.link}>
          <Text look="label" color="brand20">
            Ver todos os cartões
          </Text>
          <Icon name="keyboard-arrow-down" size={normalizeWidPx(20)} color={colors.brand20} />
        </Touchable>
      )}
      <Button
        textOne="cadastrar um cartão"
        loading={isChecking || loadingDeleteCreditCard}
        onPress={verifyRequiredDataToOpenCreditCardsModal}
      />
      <CreditCardOptions {...options} />
      <DadosBasicosScreen {...requiredDataFormModal} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(24), paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(40) },
  centred: { textAlign: 'center' },
  cards: { gap: normalizeWidPx(12) },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(4),
    minHeight: 44,
  },
});
