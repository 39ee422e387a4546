import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { DialogFailure, ModalWindow, PageWrapper, Text, TopTabsToggle } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { PaymentSelection, PlaceRecord, Reais } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { useGetAvailablePaymentMethods } from './queries/paymentMethods';
import { useDeleteCreditCard, useGetUserCreditCards } from './queries/savedCards';
import { PaymentSelectionModalOnDeliveryTab } from './selection/PaymentSelectionModalOnDeliveryTab';
import { PaymentSelectionModalOnlineTab } from './selection/PaymentSelectionModalOnlineTab';
import { selectionOf } from './selection/selectionOf';

type PaymentSelectionModalProps = {
  visible: boolean;
  place: Pick<PlaceRecord, '_id'>;
  /** What the order costs; change for cash is compared with it. */
  orderPrice?: Reais;
  deliveryOptionIsActive: boolean;
  onClose: () => void;
  onPaymentMethodSelect: (selection: PaymentSelection) => void;
  /** A card was registered from here: the person returns to the cart, and to this picker. */
  onCreditCardRegisteredCallback: () => void;
};

/** The ways to pay at a place. They are loaded before it shows. */
export function PaymentSelectionModal({
  visible,
  place,
  orderPrice,
  deliveryOptionIsActive,
  onClose,
  onPaymentMethodSelect,
  onCreditCardRegisteredCallback,
}: PaymentSelectionModalProps) {
  const isOnlineVisible = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible);
  const methods = useGetAvailablePaymentMethods(place._id);
  const cards = useGetUserCreditCards();
  const deletion = useDeleteCreditCard();
  useRegisterPaymentSelectionAnalytics();

  const { data } = methods;
  const reload = () => {
    methods.refetch();
    cards.refetch();
  };
  useEffect(() => {
    if (!visible) return;
    // The ways to pay load ahead, while the cart is read. When that failed, this tries again before the person is told.
    if (methods.isError) reload();
    // The person may have registered or deleted a card on another phone since.
    else cards.refetch();
  }, [visible]);

  const isOnlineOffered = data && (data.isOnlinePaymentActive || data.hasDigitalWalletPayment || data.isGatewayActive);
  const isPaidOnDelivery = Boolean(
    data?.moneyBill || data?.creditCardsOnDelivery.length || data?.debitCardsOnDelivery.length || data?.vouchers.length,
  );
  const isOnline = isOnlineVisible && isOnlineOffered;
  const handlePaymentPress = (pressed: PaymentSelection) => onPaymentMethodSelect(selectionOf(pressed));
  const closeWarning = () => deletion.setError(false);

  return (
    <ModalWindow visible={visible} onRequestClose={onClose} aria-label="Formas de pagamento">
      <PageWrapper
        barTitle="Formas de pagamento"
        chevronDirection="down"
        onChevronPress={onClose}
        loading={!data && methods.isFetching}
        error={!data}
        handleReload={reload}
      >
        {data && (
          <>
            <Text
              look="title"
              accessibilityRole="header"
              style={[styles.heading, !(isOnline && isPaidOnDelivery) && styles.withoutTabs]}
            >
              Como você prefere pagar?
            </Text>
            <TopTabsToggle
              firstTabName="pagar pelo app"
              secondTabName="pagar na entrega"
              toggleTabsBackground="gray"
              isFirstTabDisabled={!isOnline}
              isSecondTabDisabled={!isPaidOnDelivery}
              firstTab={
                <PaymentSelectionModalOnlineTab
                  carteirasDigitais={data.digitalWallets}
                  creditCards={cards.data}
                  isLoadingCreditCards={cards.isFetching}
                  getCreditCards={cards.refetch}
                  isGatewayActive={data.isGatewayActive}
                  isOnlinePaymentOnly={!isPaidOnDelivery}
                  handlePaymentPress={handlePaymentPress}
                  handleDeleteCreditCard={deletion.deleteCreditCard}
                  loadingDeleteCreditCard={deletion.loading}
                  openRegisterCreditCardCallback={onClose}
                  onCreditCardRegisteredCallback={() => {
                    onCreditCardRegisteredCallback();
                    cards.refetch();
                  }}
                />
              }
              secondTab={
                <PaymentSelectionModalOnDeliveryTab
                  paymentMethods={data}
                  selectPagamento={handlePaymentPress}
                  orderPrice={orderPrice}
                  isDeliveryOptionActive={deliveryOptionIsActive}
                />
              }
            />
          </>
        )}
        <DialogFailure
          visible={deletion.error}
          handleClose={closeWarning}
          description="Um erro inesperado aconteceu. Por favor, tente novamente mais tarde."
        />
      </PageWrapper>
    </ModalWindow>
  );
}

/** Records the screen once for each cart that could be paid, not each time that the picker opens. */
function useRegisterPaymentSelectionAnalytics() {
  useEffect(() => AnalyticsAdapter.trackScreen('selectPaymentMethod'), []);
}

const styles = StyleSheet.create({
  heading: { marginTop: normalizeWidPx(24), textAlign: 'center' },
  withoutTabs: { marginBottom: normalizeWidPx(24) },
});
