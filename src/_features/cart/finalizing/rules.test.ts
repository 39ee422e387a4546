import { STANDARD_DELIVERY } from '@/_features/delivery/deliveryChoice';
import type { Cart, Coupon, DeliveryAddress, PlaceRecord } from '@/records';
import type { CartOrder } from '../order';
import { payloadOf } from './payload';
import { paymentText } from './paymentText';
import { nextStep } from './steps';

const PLACE = { _id: 'place', isSeparatorActive: false } as PlaceRecord;
const ADDRESS = { _id: 'home', precoEntrega: 8 } as DeliveryAddress;
const BILL = { products: 50, couponValue: 0, cashbackValue: 0, deliveryPrice: 8, serviceFee: 0, total: 58 };

const order = (members: Partial<CartOrder> = {}): CartOrder => ({
  cart: { _id: 'cart' } as Cart & { _id: string },
  place: PLACE,
  isDelivery: true,
  address: ADDRESS,
  isAddressConfirmed: true,
  isCheckingAddress: false,
  delivery: STANDARD_DELIVERY,
  slot: 'free',
  payment: { sigla: 'DINHEIRO' },
  changeValue: 0,
  bill: BILL,
  hasFreeDelivery: false,
  cashback: { isOffered: false, choice: '', earned: '' },
  observacao: '',
  ...members,
});

test('questions come one after the other, the one that may end it all first', () => {
  const open: [string, Partial<CartOrder>][] = [
    ['soldOut', { slot: 'due' }],
    // The hours of a place show only once there is an address.
    ['address', { address: ADDRESS }],
    ['slot', { slot: 'free', address: undefined }],
    ['payment', { payment: { sigla: 'DINHEIRO' } }],
    ['address', { address: ADDRESS }],
    ['addressCheck', { isAddressConfirmed: true }],
    ['change', { changeValue: 100 }],
    ['lacking', { place: PLACE }],
  ];
  let now = order({
    slot: 'soldOut',
    payment: {},
    address: undefined,
    isAddressConfirmed: false,
    changeValue: undefined,
    place: { ...PLACE, isSeparatorActive: true },
  });
  for (const [step, answer] of open) {
    expect(nextStep(now)).toBe(step);
    now = { ...now, ...answer };
  }
  expect(nextStep(now)).toBe('confirm');
});

test.each<[string, Partial<CartOrder>]>([
  ['a way to pay, with nothing left to pay', { payment: {}, bill: { ...BILL, total: 0 } }],
  ['an address, when it is picked up', { isDelivery: false, address: undefined, isAddressConfirmed: false }],
  ['change, when a card pays', { payment: { sigla: 'VISA_CREDITO' }, changeValue: undefined }],
])('nobody is asked for %s', (_name, members) => {
  expect(nextStep(order(members))).toBe('confirm');
});

const HERE = { latitude: -13, longitude: -38.5, whenProductIsLacking: 'CANCEL' } as const;

test.each<[string, Partial<CartOrder>, object]>([
  [
    'in cash',
    { changeValue: 100 },
    {
      carrinhoId: 'cart',
      entrega: { endereco: ADDRESS, preco: 8, isRetirada: false },
      formaPagamento: 'DINHEIRO',
      valorParaTroco: 100,
      observacao: '',
      cartaoId: '',
      latitude: -13,
      longitude: -38.5,
      isSemContato: false,
      useCashback: false,
      couponId: '',
      promotionalCampaignId: '',
    },
  ],
  ['picked up', { isDelivery: false }, { entrega: { isRetirada: true, preco: 0, endereco: null } }],
  [
    'with nothing left to pay',
    { payment: {}, changeValue: undefined, bill: { ...BILL, cashbackValue: 50, total: 0 } },
    { formaPagamento: 'PIX_CARTEIRAS_DIGITAIS', valorParaTroco: 0, useCashback: true },
  ],
  [
    'with a coupon',
    { coupon: { _id: 'coupon', promotionalCampaignId: 'campaign' } as Coupon },
    { couponId: 'coupon', promotionalCampaignId: 'campaign' },
  ],
  ['where a person picks', { place: { ...PLACE, isSeparatorActive: true } }, { whenProductIsLacking: 'CANCEL' }],
])('an order %s says no more and no less', (_name, members, expected) => {
  const sent = JSON.parse(JSON.stringify(payloadOf(order(members), HERE)));
  expect(sent).toEqual(Object.keys(expected).length > 10 ? expected : { ...sent, ...expected });
});

test('an order to be delivered never leaves without its address', () => {
  expect(() => payloadOf(order({ address: undefined }), HERE)).toThrow();
});

test.each([
  ['DINHEIRO', 'pagamento na entrega', 'Dinheiro • troco para R$ 100,00'],
  ['PIX_CARTEIRAS_DIGITAIS', undefined, 'PIX • R$ 58,00'],
  ['NUPAY', 'Pagamento online', 'Nubank • R$ 58,00'],
  ['GOOGLE_PAY_CARTEIRAS_DIGITAIS', 'Carteira digital', 'Google Pay • R$ 58,00'],
  ['PICPAY_CARTEIRAS_DIGITAIS', 'Carteira digital', 'Débito • R$ 58,00'],
  ['GATEWAY', 'Pagamento online', 'Cartão Visa **** 1111'],
  ['TICKET_VOUCHER', 'Cartão na entrega', 'Cartão • R$ 58,00'],
])('%s is written as the person knows it', (sigla, kind, method) => {
  const cartao = { nomeCartao: 'Visa Gold', lastNumber: '1111' } as never;
  expect(paymentText({ sigla, cartao }, 58, 100)).toEqual({ kind, method });
});
