import type { Coupon } from '@/records';
import { couponRefusal, makeCouponRules } from './couponRules';

const coupon: Coupon = {
  _id: 'f1',
  code: 'VOLTEI10',
  absoluteValue: 10,
  endDate: '2027-03-05T17:30:00.000Z',
  minimumValueOfShoppingCart: 30,
  hasMinimumValueOfShoppingCart: true,
  paymentMethods: ['PIX'],
  paymentMessage: { message: 'Válido apenas para pagamento com', paymentMethod: 'Pix' },
  isPlaceEligible: true,
  isAvailable: true,
};

const VALIDITY = 'Válido até 05/03/27 às 14:30 ou até atingir o limite de usos.';
const MINIMUM = 'Válido para pedidos a partir de R$ 30,00.';
const PAYMENT = 'Válido apenas para pagamento com Pix.';
const PLACE = 'Cupom inválido para esse estabelecimento.';
const BELOW = { hasMinimumValueOfShoppingCart: false };
const ELSEWHERE = { isPlaceEligible: false };

test.each([
  ['looked at from the menu', { ...BELOW, ...ELSEWHERE }, false, undefined, [VALIDITY, MINIMUM, PAYMENT], []],
  ['a cart below the minimum', BELOW, true, 'PIX', [VALIDITY, PAYMENT], [MINIMUM]],
  ['another place and payment', ELSEWHERE, true, 'DINHEIRO', [VALIDITY, MINIMUM], [PAYMENT, PLACE]],
  ['payment not chosen yet', {}, true, '', [VALIDITY, MINIMUM, PAYMENT], []],
  ['no words for the payment', { paymentMessage: undefined }, true, 'PIX', [VALIDITY, MINIMUM], []],
])('the rules that a cart meets come first: %s', (_, members, isForCart, paymentSigla, met, unmet) => {
  const rules = makeCouponRules({
    coupon: { ...coupon, ...members },
    paymentSigla,
    comesFromCartListScreen: isForCart,
  }).map(({ message, isRuleNotAttended }) => [message.replace(/\s/g, ' '), isRuleNotAttended]);
  expect(rules).toEqual([...met.map((text) => [text, false]), ...unmet.map((text) => [text, true])]);
});

test.each([
  [{ ...ELSEWHERE, ...BELOW }, 'DINHEIRO', 'Cupom não aceito pelo estabelecimento'],
  [BELOW, 'DINHEIRO', 'Cupom válido apenas para pedidos a partir de R$ 30,00'],
  [{}, 'DINHEIRO', PAYMENT],
  [{}, 'PIX', undefined],
  [{}, undefined, undefined],
  [{ paymentMessage: undefined }, 'DINHEIRO', 'Cupom inválido para essa forma de pagamento.'],
])('a coupon is refused for one reason at a time: %j, %s', (members, sigla, refusal) => {
  expect(couponRefusal({ ...coupon, ...members }, sigla)?.replace(/\s/g, ' ')).toBe(refusal);
});
