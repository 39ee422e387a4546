import { getFingerprint } from '@/platform/fingerprint';
import { paymentClient } from '@/platform/payments';
import type { ApiResponse, CardBrand, Id } from '@/records';
import { Requests } from '@/services/requests';
import { type CardForm, panOf } from './cardForm';
import type { CardSender } from './cardSender';

const TOKENIZE_FAILED = 'Um erro inesperado ocorreu, por favor, tente novamente mais tarde.';
export const SAVE_FAILED = 'Um erro inesperado ocorreu, por favor tente novamente mais tarde.';

type Report = { event: string; code: number };

/** A step that failed. Only the text of the failure is kept: the failure itself holds the request, and so the card. */
export class CardNotSaved extends Error {
  readonly report?: Report & { text: string };

  constructor(message: string, text = '', report?: Report) {
    super(message);
    this.report = report && { ...report, text };
  }
}

type SavedCard = { truncatedCard?: string };

/** Takes the next step, unless the person has left by then. */
export type TakeStep = <Answer>(step: () => Promise<Answer>, failureText: string, report?: Report) => Promise<Answer>;

const textOf = ({ errors = [] }: Pick<ApiResponse, 'errors'>): string => errors.join('. ');

/** The card's number goes to the gateway alone, and the server gets the token that stands for it. */
export async function saveByGateway(card: CardForm, take: TakeStep, { send }: CardSender): Promise<SavedCard> {
  const event = 'RegisterCreditCardModal.handleSubmit()';
  const fingerprint = await take(getFingerprint, TOKENIZE_FAILED);
  const gateway = await take(Requests.getTokenAndUrlToTokenizeCard, TOKENIZE_FAILED, { event, code: 67 });
  if (!gateway.r || !gateway.data) {
    throw new CardNotSaved(TOKENIZE_FAILED, `error: ${textOf(gateway)}`, { event, code: 66 });
  }
  const { tokenizeUrl, tokenizeToken } = gateway.data;
  const [month = '', year] = card.validade.split('/');
  const pan = { pan: panOf(card), expiry_mm: month, expiry_yyyy: `20${year}` };
  const {
    result_code,
    token = '',
    truncated_card: truncatedCard = '',
  } = await take(() => Requests.tokenizeCard(pan, tokenizeUrl, tokenizeToken), TOKENIZE_FAILED, { event, code: 68 });
  if (result_code !== 'ACCEPTED') throw new CardNotSaved('Verifique os dados do cartão');

  const { cvv: cvc, nomeTitular, cpf, nickname } = card;
  const saved = await take(
    () =>
      send(
        () =>
          Requests.saveCartao(
            { cvc, nomeTitular, brand: card.brand as CardBrand, token, truncatedCard },
            fingerprint,
            cpf,
            nickname,
          ),
        truncatedCard,
      ),
    SAVE_FAILED,
    { event: 'RegisterCreditCardModal.saveCreditCardLucree()', code: 69 },
  );
  if (!saved.r) throw new CardNotSaved(textOf(saved) || SAVE_FAILED);
  return { truncatedCard };
}

/** The vault keeps the card, and the server gets the nonce that stands for it. */
export async function saveByVault(
  card: CardForm,
  take: TakeStep,
  { send }: CardSender,
  userId: Id,
): Promise<SavedCard> {
  const { cvv, nomeTitular, cpf, nickname, number, validade } = card;
  const nonce = await take(
    () =>
      paymentClient.tokenizeCard({
        cardholderName: nomeTitular,
        number,
        expirationMonth: validade.slice(0, 2),
        expirationYear: validade.slice(-2),
        cvv,
      }),
    SAVE_FAILED,
    { event: 'RegisterCreditCardModal.saveCreditCard()', code: 82 },
  );
  const report = { event: 'RegisterCreditCardModal.saveCreditCardBaintree()', code: 69 };
  const saved = await take(
    () => send(() => Requests.saveCreditCardBraintree({ nomeTitular, nickname, cpf, nonce, cvc: cvv, userId })),
    SAVE_FAILED,
    report,
  );
  if (!saved.r) throw new CardNotSaved(SAVE_FAILED, textOf(saved), report);
  return saved;
}
