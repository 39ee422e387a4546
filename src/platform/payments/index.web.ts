import { drawAlert } from '../alerts/drawAlert';
import { type PaymentClient, USER_CANCELLATION } from './types';

export * from './types';

const DECLINED_CARD = '4000000000000002';

/** Each pays once, so no two are the same. The last four digits let the marketplace name the card. */
const newNonce = (ending: string): string =>
  `${Date.now().toString(36)}${Math.random().toString(36).slice(2)}-${ending}`;

export const paymentClient: PaymentClient = {
  async tokenizeCard({ number }) {
    const digits = number.replace(/\D/g, '');
    if (digits === DECLINED_CARD) throw new Error('The card was declined');
    return newNonce(digits.slice(-4));
  },
  googlePay: () =>
    new Promise((approve, fail) =>
      drawAlert({
        title: 'Google Pay',
        message: 'Pagar com o cartão da sua conta?',
        cancelable: false,
        buttons: [
          { text: 'aprovar', onPress: () => approve({ nonce: newNonce('google') }) },
          {
            text: 'cancelar',
            style: 'cancel',
            onPress: () => fail(Object.assign(new Error('Canceled by the person'), { code: USER_CANCELLATION })),
          },
          { text: 'falhar', style: 'destructive', onPress: () => fail(new Error('Google Pay is not available')) },
        ],
      }),
    ),
};
