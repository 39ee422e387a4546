import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import { SIGLA_DINHEIRO, SIGLA_GATEWAY } from '@/config/constants';
import { moneyLabel } from '@/helpers';
import type { ChosenPaymentMethod, Reais } from '@/records';

type PaymentText = { kind?: string; method: string };

/** A chosen way to pay, in the words of the last look at an order. */
export function paymentText(payment: ChosenPaymentMethod, total?: Reais, change = 0): PaymentText {
  const { heading: kind, name } = paymentKindOf(payment);
  const { sigla, cartao } = payment;
  if (sigla === SIGLA_DINHEIRO) {
    return { kind, method: change > 0 ? `${name} • troco para ${moneyLabel(change)}` : name };
  }
  if (sigla === SIGLA_GATEWAY) {
    const [brand = ''] = (cartao?.nomeCartao ?? '').split(' ');
    return { kind, method: `${name} ${brand} **** ${cartao?.lastNumber}` };
  }
  return { kind, method: `${name} • ${moneyLabel(total)}` };
}
