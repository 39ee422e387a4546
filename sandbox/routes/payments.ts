/*
 * Answers which payment methods a place takes, keeps a person's saved cards, and switches
 * one-click payment on and off. A card is first saved from a gateway token or a nonce, then
 * confirmed for the person's device by a test charge or a verification code. Certain names, codes
 * and amounts select a fixed outcome, so each failure can be produced at will. One-click payment
 * relies on a state derived from the user id, handed out by the first call and checked by the
 * second.
 */
import { createHmac, randomBytes } from 'node:crypto';
import type { Id } from '../../src/records/common';
import type {
  CardVerificationRequest,
  CardVerificationResult,
  NupayPreAuthorization,
  NupayRefreshTokenRequest,
  PlaceOnlinePaymentInfo,
  SaveCreditCardBraintreeRequest,
  SaveCreditCardBraintreeResult,
  SaveCreditCardRequest,
  ValidateCardRequest,
} from '../../src/records/payment';
import { cardsOf, confirmOnDevice, creditCardRecord, saveCard } from '../data/cards.ts';
import {
  ONLINE_SIGLAS,
  PAYMENT_METHODS,
  paymentCatalogueOf,
  paymentMethodsOf,
  siglaOfBrand,
} from '../data/paymentMethods.ts';
import type { Database } from '../server/database.ts';
import { fail, json, ok, type Route, refuse } from '../server/router.ts';
import { plainText } from '../server/text.ts';
import { cardGatewayRoutes, tokenizeData } from './cardGateway.ts';
import { type PersonCall, personRoute } from './personRoute.ts';

const methods: Route[] = [
  {
    method: 'GET',
    path: '/places/:placeId/formasPagamento',
    access: 'guest',
    handle({ params }, db) {
      const place = db.places.get(params.placeId ?? '');
      return place ? json(paymentMethodsOf(place)) : fail(404);
    },
  },
  {
    method: 'GET',
    path: '/places/:placeId/pagamento-online',
    access: 'guest',
    handle({ params }, db) {
      const place = db.places.get(params.placeId ?? '');
      if (!place) return fail(404);
      return json({
        pagamentoOnlineIsAtivo: place.pagamentoOnlineIsAtivo,
        hasDigitalWalletPayment: paymentMethodsOf(place).some(({ sigla }) => ONLINE_SIGLAS.includes(sigla)),
        isGatewayActive: place.isGatewayActive,
      } satisfies PlaceOnlinePaymentInfo);
    },
  },
  personRoute('GET', '/util/formas-pagamento-img', () => json(PAYMENT_METHODS)),
  personRoute('GET', '/util/forma-pagamento/:placeId', ({ params }, db) => {
    const place = db.places.get(params.placeId ?? '');
    return place ? json(paymentCatalogueOf(place)) : fail(404);
  }),
];

/**
 * Searches only the caller's cards, so another person's card id gives undefined, like an unknown
 * one.
 */
const cardOf = ({ user }: PersonCall, db: Database, cardId: Id | undefined) =>
  cardsOf(db, user._id).find(({ _id }) => _id === cardId);

const savedCards: Route[] = [
  personRoute('GET', '/usuarios/cartoes', ({ user }, db) => {
    const cards = cardsOf(db, user._id);
    // Such a card is bound to the device on the first listing after it is stored. Once `devices`
    // exists this is skipped, so a later device has to be confirmed by code or charge. It runs
    // before the records are built, so the same answer already shows it.
    for (const card of cards) if (card.serverOnly.trustsFirstDevice && !card.devices) confirmOnDevice(card, user);
    return json(cards.map(creditCardRecord));
  }),

  personRoute('PUT', '/usuarios/cartoes-v2', (call, db) => {
    const { cardId, nickname } = call.body as { cardId: Id; nickname: string };
    const card = cardOf(call, db, cardId);
    if (!card) return refuse('Cartão não encontrado');
    // A nickname of 30 characters is accepted and one of 31 is refused; the text `falha` brings
    // the same refusal.
    if (plainText(nickname) === 'falha' || nickname.length > 30) return refuse('Não foi possível salvar o apelido');
    card.nickname = nickname;
    return ok();
  }),

  personRoute('DELETE', '/usuarios/remove-cartao/:cardId', (call, db) => {
    const card = cardOf(call, db, call.params.cardId);
    if (!card) return refuse('Cartão não encontrado');
    // Gives the refusal for a card in use by its nickname, without looking at the orders.
    if (plainText(card.nickname ?? '') === 'fixo') {
      return refuse('Este cartão está em uso num pedido em andamento', 'Tente de novo quando ele for entregue');
    }
    db.cards.delete(card._id);
    return ok();
  }),

  personRoute('PUT', '/usuarios/cards/validate-verification-code', (call, db) => {
    const { cardId, cvv } = call.body as CardVerificationRequest;
    const card = cardOf(call, db, cardId);
    // The special codes are tested before the missing card, so 777, 888 and 999 give their outcome
    // even for an unknown card id. Any code not listed here approves a card that exists.
    if (cvv === '777') return fail();
    // An answer without a status is a case of its own for the app, apart from rejected and
    // blocked.
    if (cvv === '888') return json({} satisfies CardVerificationResult);
    if (cvv === '999') return json({ status: 'BLOCKED' } satisfies CardVerificationResult);
    if (cvv === '000' || !card) return json({ status: 'REJECTED' } satisfies CardVerificationResult);
    confirmOnDevice(card, call.user);
    return json({ status: 'APPROVED' } satisfies CardVerificationResult);
  }),
];

/**
 * The amount sent selects the outcome: 150 confirms the card, 422 and 500 give those HTTP
 * statuses, and any other, such as 123, is refused as incorrect.
 */
const CHARGE = { right: 150, refusedByBank: 422, broken: 500 };

const registration: Route[] = [
  personRoute('GET', '/util/tokenize-card-data', ({ origin }) => ok(tokenizeData(origin))),

  personRoute('POST', '/usuarios/cartoes-v2', ({ body, user }, db) => {
    const { brand, nomeTitular, nickname, token, truncatedCard } = body as SaveCreditCardRequest;
    if (plainText(nomeTitular) === 'erro teste') {
      return refuse('O nome não confere com o do cartão', 'Verifique os dados e tente novamente');
    }
    const sigla = siglaOfBrand(brand);
    // A brand without a `sigla` ends in the same refusal as a missing token or number, so no card
    // is saved without its method.
    if (!sigla || !token || !truncatedCard) return refuse('Dados do cartão incompletos');
    saveCard(db, user, { sigla, truncatedCard, nickname });
    return ok();
  }),

  personRoute('POST', '/usuarios/validar-cartao', ({ body, user }, db) => {
    const { truncatedCard, valorTransacionado } = body as ValidateCardRequest;
    if (valorTransacionado === CHARGE.broken) return fail();
    if (valorTransacionado === CHARGE.refusedByBank) {
      const text = 'O banco do cartão não confirmou a transação';
      // Built by hand because this refusal needs status 422 along with the usual body of message
      // and errors.
      return { status: 422, body: { r: false, message: text, errors: [text] } };
    }
    // The request names no card id, so the card is found by the truncated number stored when it
    // was saved.
    const card = cardsOf(db, user._id).find(({ serverOnly }) => serverOnly.truncatedCard === truncatedCard);
    // An unknown card and a wrong amount get the same answer, and neither confirms the device.
    if (!card || valorTransacionado !== CHARGE.right) return refuse('O valor informado está incorreto');
    confirmOnDevice(card, user);
    return ok();
  }),

  personRoute('POST', '/usuarios/:userId/cards', ({ body, user }, db) => {
    const { nomeTitular, nickname, nonce } = body as SaveCreditCardBraintreeRequest;
    if (!nonce || plainText(nomeTitular) === 'erro teste') {
      return json({
        r: false,
        errors: ['O nome não confere com o do cartão', 'Verifique os dados e tente novamente'],
      } satisfies SaveCreditCardBraintreeResult);
    }
    // The vault tells no card's number, but a nonce that ends in four digits names its last ones.
    const truncatedCard = `************${/\d{4}$/.exec(nonce)?.[0] ?? '1111'}`;
    // A nonce ending in `1234` is stored as twelve asterisks and 1234, and one without four final
    // digits ends in 1111. The method is `VISA_CREDITO` for each card saved this way.
    saveCard(db, user, { sigla: 'VISA_CREDITO', truncatedCard, nickname });
    // With the second factor on, the app also gets the truncated number, which `validar-cartao`
    // needs to find this card again.
    const answer = user.hints.braintree?.is2FaEnabled ? { r: true, truncatedCard } : { r: true };
    return json(answer satisfies SaveCreditCardBraintreeResult);
  }),
];

/**
 * Made anew whenever the process starts, so a state handed out before a restart no longer matches.
 */
const stateKey = randomBytes(32);
/** The bank hands this text back, which shows that the same person asked for the authorisation. */
const stateOf = (userId: Id): string => createHmac('sha256', stateKey).update(userId).digest('hex');

const PRE_AUTHORIZATION = '/session/oauth2/nupay/pre-authorization';

/**
 * Here the user id comes in the query or the body, where `personRoute` does not look, so each
 * handler compares it with the caller itself.
 */
const oneClickPayment: Route[] = [
  personRoute('GET', PRE_AUTHORIZATION, ({ origin, query, user }) =>
    query.userId === user._id
      ? json({ redirectUri: `${origin}/_out/bank?state=${stateOf(user._id)}` } satisfies NupayPreAuthorization)
      : fail(403),
  ),

  personRoute('PUT', '/session/oauth2/nupay/refresh-token', ({ body, user }) => {
    const { userId, code, state } = body as NupayRefreshTokenRequest;
    // The state is computed again from the caller's id and compared, so nothing has to be stored
    // between the two calls.
    if (userId !== user._id || !code || state !== stateOf(user._id)) return refuse('Autorização inválida');
    user.isNuPayAuthorized = true;
    return ok({ refresh_token: randomBytes(16).toString('hex') });
  }),

  personRoute('PUT', PRE_AUTHORIZATION, ({ query, user }) => {
    if (query.userId !== user._id) return fail(403);
    user.isNuPayAuthorized = false;
    return ok();
  }),
];

export const paymentRoutes: Route[] = [
  ...methods,
  ...savedCards,
  ...registration,
  ...cardGatewayRoutes,
  ...oneClickPayment,
];
