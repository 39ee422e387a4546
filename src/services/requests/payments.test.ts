import { testCalls } from '@/testing/callTable';
import { idOf } from '../../../sandbox/server/ids';
import { Requests } from '.';

const ana = idOf('a1', 1);
const card = idOf('f2', 1);
const place = idOf('b1', 1);

const gatewayCard = {
  cvc: '123',
  nomeTitular: 'ANA LIMA',
  brand: 'visa' as const,
  token: 'token',
  truncatedCard: '4111',
};
const vaultCard = { nomeTitular: 'ANA LIMA', nickname: 'Casa', cpf: '529.982.247-25', nonce: 'nonce', cvc: '123' };
const owner = { cpf: '529.982.247-25', fingerprint: 'phone', nickname: 'Casa' };
const bank = { userId: ana, code: 'code', state: 'state' };

testCalls('card service', [
  [
    // Whatever else a card form holds, its number above all, stays on the phone.
    () => Requests.saveCartao({ ...gatewayCard, ...{ pan: '4111111111111111' } }, 'phone', owner.cpf, 'Casa'),
    'POST /usuarios/cartoes-v2',
    { ...gatewayCard, ...owner },
  ],
  [() => Requests.saveCreditCardBraintree({ ...vaultCard, userId: ana }), `POST /usuarios/${ana}/cards`, vaultCard],
  [
    () => Requests.validateCard('123', '4111', 150),
    'POST /usuarios/validar-cartao',
    { cvc: '123', truncatedCard: '4111', valorTransacionado: 150 },
  ],
  [() => Requests.getCartoes(), 'GET /usuarios/cartoes'],
  [() => Requests.editCreditCard(card, 'Casa'), 'PUT /usuarios/cartoes-v2', { cardId: card, nickname: 'Casa' }],
  [() => Requests.deleteCartao(card), `DELETE /usuarios/remove-cartao/${card}`],
]);

testCalls('one-click bank payment', [
  [() => Requests.putNupayRefreshToken(bank), 'PUT /session/oauth2/nupay/refresh-token', bank],
  [() => Requests.putDeleteNupayPreAuthorization(ana), `PUT /session/oauth2/nupay/pre-authorization?userId=${ana}`],
]);

testCalls('cashback service', [
  [() => Requests.setCashbackUsuario(false), 'PUT /cashback/set-cashback-usuario?cashbackAtivo=false'],
  [() => Requests.getCashbackSaldo(), 'GET /cashback/get-cashback-saldo'],
  [() => Requests.getCashbackSaldoPendente(), 'GET /cashback/get-cashback-saldo-agendado'],
  [() => Requests.getCashbackExtratosPagined(30, 0), 'GET /cashback/get-cashback-extrato?limit=30&offset=0'],
  [() => Requests.getCashbackTransacao('a&b=1'), 'GET /cashback/get-cashback-transacao?buscaTag=a%26b%3D1'],
]);

testCalls('coupon service', [
  [
    () => Requests.getCoupons(place, 50.5, 'PIX_CARTEIRAS_DIGITAIS'),
    `GET /coupon?placeId=${place}&shoppingCartValue=50.5&shoppingCartPaymentMethod=PIX_CARTEIRAS_DIGITAIS`,
  ],
  [() => Requests.getCoupons(), 'GET /coupon?'],
  [() => Requests.getUnavailableCoupons(), 'GET /coupon/unavailabe'],
  [() => Requests.addCoupon('BEMVINDO10'), 'POST /coupon', { code: 'BEMVINDO10' }],
]);
