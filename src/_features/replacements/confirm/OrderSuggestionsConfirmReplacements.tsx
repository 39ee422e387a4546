/*
 * Offers the button that confirms the choices, and the dialogs that may come between the press and
 * the answer. The hook decides which question is open and does the sending; this component maps
 * its state to windows and passes the answers back. The first press asks for both checks, and a
 * later answer calls the same handler again without them.
 */
import { StyleSheet } from 'react-native';
import { Button, DialogWarning, LoaderFinalizingCreditCard, ModalWindow } from '@/_components';
import { PaymentSvgError, WarningSVG } from '@/_components/svg';
import { MoneyChangeModal } from '@/_features/payment/change/MoneyChangeModal';
import { normalizeWidPx } from '@/config/theme';
import { newOrderPrice } from '../replacementChoices';
import {
  type ConfirmationProps,
  FAILED,
  useOrderSuggestionsConfirmReplacements,
} from './useOrderSuggestionsConfirmReplacements';

export function OrderSuggestionsConfirmReplacements(props: ConfirmationProps) {
  // The order arrives with the new total already in totalPrice, as the page's footer sets it, and
  // the change dialog relies on that.
  const { order, subtotal } = props;
  // `question` holds one value at a time, so no two of the four dialogs compared with it are
  // visible together. isPreparing shows on the button alone, while isUnderWay also brings up the
  // loader window.
  const {
    question,
    failure,
    closeQuestion,
    productsNotSelected,
    handleConfirmReplacements,
    handleCloseReplacementsConfirmationErrorModal,
    isUnderWay,
    isPreparing,
  } = useOrderSuggestionsConfirmReplacements(props);
  // Confirming the difference calls the handler with an empty object: neither check is requested,
  // so the person isn't asked the same thing again. The change dialog does likewise and adds its
  // changeValue. The button of the pending items dialog just closes it. In the failure dialog the
  // drawing depends on `failure` being the very FAILED object, so an equal copy would get the
  // warning drawing; primaryButton comes after the spread and can't be replaced by it.
  return (
    <>
      <Button
        colorScheme="yellow"
        textOne="confirmar alteração"
        loading={isUnderWay || isPreparing}
        onPress={() =>
          handleConfirmReplacements({ shouldValidateProductsNotSelected: true, shouldValidateDiffPayment: true })
        }
        style={styles.button}
      />
      <DialogWarning
        visible={question === 'pendingItems'}
        position="center"
        titleColor="purple"
        handleClose={closeQuestion}
        title={`Você ainda possui ${productsNotSelected.length} itens pendentes de alteração`}
        description="Se optar por confirmar as alterações assim mesmo,  os itens serão cancelados e o valor estornado."
        primaryButton={{ textOne: 'continuar as alterações', onPress: closeQuestion }}
      />
      <DialogWarning
        visible={question === 'difference'}
        position="center"
        titleColor="purple"
        handleClose={closeQuestion}
        title="Pagamento da diferença"
        description="Houve uma diferença de valores entre os itens alterados. O pagamento da diferença será efetuado na mesma forma utilizada para realizar o pedido."
        primaryButton={{ textOne: 'confirmar', onPress: () => handleConfirmReplacements({}) }}
      />
      <MoneyChangeModal
        visible={question === 'change'}
        totalPrice={newOrderPrice(order, { subtotal, total: order.totalPrice })}
        handleClose={closeQuestion}
        handleConfirm={(changeValue) => handleConfirmReplacements({ changeValue })}
      />
      <DialogWarning
        visible={question === 'failure'}
        position="center"
        handleClose={handleCloseReplacementsConfirmationErrorModal}
        // The drawing of a refused card would be wrong where the difference may have been charged.
        svg={
          failure === FAILED ? (
            <PaymentSvgError width={normalizeWidPx(180)} height={normalizeWidPx(135)} />
          ) : (
            <WarningSVG />
          )
        }
        {...failure}
        primaryButton={{ textOne: 'entendido', onPress: handleCloseReplacementsConfirmationErrorModal }}
      />
      <ModalWindow visible={isUnderWay} aria-label="Confirmando a alteração">
        <LoaderFinalizingCreditCard />
      </ModalWindow>
    </>
  );
}

const styles = StyleSheet.create({
  button: { marginHorizontal: normalizeWidPx(16), marginVertical: normalizeWidPx(20) },
});
