import type {
  ApiResponse,
  CreditCard,
  GatewayTokenizeRequest,
  GatewayTokenizeResult,
  Id,
  SaveCreditCardBraintreeRequest,
  SaveCreditCardBraintreeResult,
  SaveCreditCardRequest,
} from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

type TokenizedCard = Pick<SaveCreditCardRequest, 'cvc' | 'nomeTitular' | 'brand' | 'token' | 'truncatedCard'>;

export const cardRequests = {
  /** The only request that carries a card's number. It goes to the card provider alone, without the app's headers. */
  tokenizeCard: (card: GatewayTokenizeRequest, tokenizeUrl: string, tokenizeToken: string) =>
    client().post<GatewayTokenizeResult>('', card, {
      baseURL: tokenizeUrl,
      headers: { Authorization: `Basic ${tokenizeToken}` },
    }),

  saveCartao: (
    { cvc, nomeTitular, brand, token, truncatedCard }: TokenizedCard,
    fingerprint: string,
    cpf: string,
    nickname: string,
  ) => {
    const card: SaveCreditCardRequest = {
      cvc,
      nomeTitular,
      brand,
      token,
      truncatedCard,
      cpf,
      fingerprint,
      nickname,
    };
    return client().post<ApiResponse>('/usuarios/cartoes-v2', card, { isLossTold: true });
  },

  saveCreditCardBraintree: ({
    nomeTitular,
    cpf,
    nickname,
    userId,
    nonce,
    cvc,
  }: SaveCreditCardBraintreeRequest & { userId: Id }) => {
    const card: SaveCreditCardBraintreeRequest = { nomeTitular, nickname, cpf, nonce, cvc };
    return client().post<SaveCreditCardBraintreeResult>(serverPath`/usuarios/${userId}/cards`, card, {
      isLossTold: true,
    });
  },

  /** Confirms a new card by the amount of its test charge, in whole cents. */
  validateCard: (cvc: string, truncatedCard: string, valorTransacionado: number) =>
    client().post<ApiResponse>('/usuarios/validar-cartao', { cvc, truncatedCard, valorTransacionado }),

  getCartoes: () => client().get<CreditCard[]>('/usuarios/cartoes'),

  editCreditCard: (cardId: Id, nickname: string) =>
    client().put<ApiResponse>('/usuarios/cartoes-v2', { cardId, nickname }),

  deleteCartao: (cardId: Id) =>
    client().delete<ApiResponse>(serverPath`/usuarios/remove-cartao/${cardId}`, { isLossTold: true }),
};
