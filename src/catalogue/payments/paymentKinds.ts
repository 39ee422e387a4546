import {
  SIGLA_DINHEIRO,
  SIGLA_GATEWAY,
  SIGLA_GOOGLE_PAY,
  SIGLA_NUPAY,
  SIGLA_PICPAY,
  SIGLA_PIX,
} from '@/config/constants';
import type { PaymentMethod } from '@/records';

/** A page of the app on which an order is paid. */
export type PaymentPage = 'pixPage' | 'walletPage';

/** What the app itself knows of a way to pay. Which ones a place takes, their names and pictures come from the server. */
type PaymentKind = {
  /** In the cart's bill. */
  billText: string;
  /** In the last look at an order: what kind of payment it is, above its name. Pix needs no such line. */
  heading?: string;
  name: string;
  /** Paid in another app: after the order its page or its link opens by itself. */
  isWallet?: boolean;
  /** Where an order that waits for its payment is paid. Without it, at the link that the order brings. */
  payOn?: PaymentPage;
  allowsCashback?: boolean;
};

const WALLET: PaymentKind = {
  billText: 'carteira digital',
  heading: 'Carteira digital',
  name: 'Débito',
  isWallet: true,
};
const ONLINE = { billText: 'pagamento online', heading: 'Pagamento online' };
const CARD_ON_DELIVERY: PaymentKind = { billText: 'cartão na entrega', heading: 'Cartão na entrega', name: 'Cartão' };
const PIX: PaymentKind = { billText: 'PIX ', name: 'PIX', isWallet: true, payOn: 'pixPage', allowsCashback: true };

const KINDS: Record<string, PaymentKind> = {
  [SIGLA_DINHEIRO]: { billText: 'dinheiro', heading: 'pagamento na entrega', name: 'Dinheiro' },
  [SIGLA_PIX]: PIX,
  [SIGLA_NUPAY]: { ...ONLINE, name: 'Nubank', isWallet: true, payOn: 'walletPage' },
  [SIGLA_PICPAY]: { ...WALLET, payOn: 'walletPage' },
  [SIGLA_GOOGLE_PAY]: { ...WALLET, name: 'Google Pay' },
  [SIGLA_GATEWAY]: { ...ONLINE, name: 'Cartão' },
};

/** Also takes a chosen way to pay, and an order's, of which only the sigla may be known. */
export function paymentKindOf({ sigla = '', nome }: Partial<PaymentMethod>): PaymentKind {
  if (nome === 'PIX') return PIX;
  return KINDS[sigla] ?? (sigla.includes('CARTEIRAS_DIGITAIS') ? WALLET : CARD_ON_DELIVERY);
}
