import { SIGLA_DINHEIRO, SIGLA_GOOGLE_PAY, SIGLA_NUPAY, SIGLA_PIX } from '@/config/constants';
import { moneyLabel } from '@/helpers';
import type { ChosenPaymentMethod, Reais } from '@/records';

type PaymentText = { kind?: string; method: string };

/** A chosen way to pay, in the words of the last look at an order. */
export function paymentText({ sigla = '', cartao }: ChosenPaymentMethod, total?: Reais, change = 0): PaymentText {
  const price = `• ${moneyLabel(total)}`;
  if (sigla === SIGLA_DINHEIRO) {
    return {
      kind: 'pagamento na entrega',
      method: `Dinheiro${change > 0 ? ` • troco para ${moneyLabel(change)}` : ''}`,
    };
  }
  if (sigla === SIGLA_PIX) return { method: `PIX ${price}` };
  if (sigla === SIGLA_NUPAY) return { kind: 'Pagamento online', method: `Nubank ${price}` };
  if (sigla === SIGLA_GOOGLE_PAY) return { kind: 'Carteira digital', method: `Google Pay ${price}` };
  if (sigla.includes('CARTEIRAS_DIGITAIS')) return { kind: 'Carteira digital', method: `Débito ${price}` };
  if (sigla === 'GATEWAY') {
    const [brand = ''] = (cartao?.nomeCartao ?? '').split(' ');
    return { kind: 'Pagamento online', method: `Cartão ${brand} **** ${cartao?.lastNumber}` };
  }
  return { kind: 'Cartão na entrega', method: `Cartão ${price}` };
}
