import { DialogWarning } from '@/_components';
import { PaymentSvgError, WarningSVG } from '@/_components/svg';

type OtherPaymentDialogProps = { visible: boolean; onClose: () => void; onChoosePayment: () => void };

/** An order that a card did not pay. */
export const OtherPaymentDialog = ({ visible, onClose, onChoosePayment }: OtherPaymentDialogProps) => (
  <DialogWarning
    visible={visible}
    handleClose={onClose}
    position="center"
    svg={<PaymentSvgError />}
    title="O seu pedido não pôde ser finalizado."
    description="Por favor, verifique seus dados ou altere a forma de pagamento."
    primaryButton={{ textOne: 'alterar a forma de pagamento', onPress: onChoosePayment }}
  />
);

type DoubtDialogProps = { visible: boolean; isVerifying: boolean; onClose: () => void; onVerify: () => void };

/** Nobody knows yet whether there is an order: to send it again could make it two. */
export const DoubtDialog = ({ visible, isVerifying, onClose, onVerify }: DoubtDialogProps) => (
  <DialogWarning
    visible={visible}
    handleClose={onClose}
    isHandleCloseDisabled={isVerifying}
    position="center"
    svg={<WarningSVG />}
    title="Seu pedido foi feito?"
    description="Ainda não sabemos: a resposta não chegou. Verifique antes de pedir de novo, para não pedir duas vezes."
    primaryButton={{ textOne: 'verificar', loading: isVerifying, onPress: onVerify }}
    secondaryButton={{ textOne: 'voltar para o carrinho', disabled: isVerifying, onPress: onClose }}
  />
);
