import type { PaymentSelection, PlaceRecord, Reais } from '@/records';

export type PaymentSelectionModalProps = {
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

/** The ways to pay at a place. */
export function PaymentSelectionModal(_props: PaymentSelectionModalProps) {
  return null;
}
