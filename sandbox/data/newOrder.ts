/*
 * Turns a cart at checkout into an order, or refuses it with a message for the person. newOrder()
 * works in sequence: product total, coupon, cashback, service fee, total and what is left to pay;
 * then it takes an id, derives the code from it and lets schedule() and payment() add their
 * members. The helpers share one Checkout. The benefits are only written onto the returned order
 * here; settleBenefits() later acts on them.
 */
import type { DeliveryAddress } from '../../src/records/address';
import type { CartProduct, FinalizeCartPayload } from '../../src/records/cart';
import type { Id, Reais } from '../../src/records/common';
import type { OrderScheduleDelivery, OrderStatus, Pedido } from '../../src/records/order';
import type { PlaceAddress } from '../../src/records/place';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { clockText, localTime, MINUTE, MONTHS, timeAt, WEEKDAYS } from '../server/time.ts';
import { cardsOf } from './cards.ts';
import { earnedCashback, productsTotal } from './carts.ts';
import { availableCashback } from './cashback.ts';
import { couponRecord, couponsOf } from './coupons.ts';
import { chargedDelivery, serviceFee } from './delivery.ts';
import type { StoredOrder } from './orders.ts';
import { ONLINE_SIGLAS, paymentMethodsOf } from './paymentMethods.ts';
import { workSchedules } from './schedules.ts';
import type { StoredPlace } from './town.ts';
import type { StoredUser } from './users.ts';

const PIX = 'PIX_CARTEIRAS_DIGITAIS';

/** Thrown with what the person is told. */
export class OrderRefusal extends Error {}

const refuseUnless: (holds: unknown, message: string) => asserts holds = (holds, message) => {
  if (!holds) throw new OrderRefusal(message);
};

/** Six letters and digits that no earlier order has: the running number, scattered. */
function codeFrom(orderId: Id): string {
  // The multiplier is odd and not divisible by 3, so it shares no factor with 36 ** 6, and two
  // running numbers below 36 ** 6 can't give the same code. Another multiplier must keep that
  // property. Running number 1 gives 1234577, which is QGLT in base 36 and 00QGLT after padding.
  const all = 36 ** 6;
  return ((Number(orderId.slice(2)) * 1234577) % all).toString(36).toUpperCase().padStart(6, '0');
}

/**
 * Picks out the named fields, so the order has its own copy of them and leaves out members such as
 * the delivery price.
 */
export const addressOnOrder = ({ municipio, ...address }: DeliveryAddress): PlaceAddress => ({
  logradouro: address.logradouro,
  numero: address.numero,
  bairro: address.bairro,
  cep: address.cep,
  municipio: { nome: municipio.nome, uf: municipio.uf },
  municipioId: address.municipioId,
  municipioNome: municipio.nome,
  ...(address.referencia && { referencia: address.referencia }),
});

/** The hour that begins at a moment, in words. */
export function scheduledHour(start: number): OrderScheduleDelivery {
  // Months count from 1, hence the subtraction below; at hour 23 the remainder ends the slot at 0
  // instead of 24.
  const { weekday, day, month, hour } = localTime(start);
  return {
    dayName: WEEKDAYS[weekday] as string,
    dayNumber: String(day),
    monthName: MONTHS[month - 1] as string,
    schedule: `${clockText(hour)} - ${clockText((hour + 1) % 24)}`,
  };
}

function schedule({ place, payload }: Checkout): Pedido['scheduleDelivery'] {
  const at = payload.scheduleDelivery?.deliveryScheduleAt;
  const { isActive = false, isImmediateDelivery = true } = place.scheduleDelivery ?? {};
  // A time is required only when the place schedules deliveries and doesn't also deliver at once;
  // a place without these settings counts as not scheduling.
  refuseUnless(at !== undefined || !isActive || isImmediateDelivery, 'Escolha um horário para a entrega');
  if (at === undefined) return {};
  // The slots are asked for again at checkout and compared as exact values, so one that has gone
  // since the person chose it is refused.
  const offered = workSchedules(place).spotlightWorkSchedules ?? [];
  refuseUnless(
    offered.some((slot) => slot.deliveryScheduleAt === at),
    'Esse horário de entrega não está mais disponível',
  );
  return scheduledHour(Date.parse(String(at)));
}

type Benefits = Pick<
  Pedido,
  'cupomPedido' | 'precoTotalCupomDescontado' | 'cashbackPedido' | 'precoTotalCashbackDescontado'
>;

export type Checkout = {
  db: Database;
  user: StoredUser;
  place: StoredPlace;
  lines: CartProduct[];
  /** Among the cart's addresses; absent when the person picks the order up. */
  address?: DeliveryAddress;
  payload: FinalizeCartPayload;
  origin: string;
};

function couponValue({ db, user, place, payload }: Checkout, products: Reais): Reais {
  if (!payload.couponId) return 0;
  const coupon = couponsOf(db, user._id).find(({ _id }) => _id === payload.couponId);
  const fit = coupon && couponRecord(coupon, { placeId: place._id, value: products });
  refuseUnless(
    fit?.isAvailable && fit.isPlaceEligible && fit.hasMinimumValueOfShoppingCart,
    'Esse cupom não pode ser usado neste pedido',
  );
  refuseUnless(
    fit.paymentMethods.includes(payload.formaPagamento ?? ''),
    Object.values(fit.paymentMessage ?? {}).join(' ') || 'Esse cupom não pode ser usado neste pedido',
  );
  // Capped at the products, so a coupon never pays for delivery or fee: 20 off a cart of 15 counts
  // as 15.
  return Math.min(fit.absoluteValue ?? 0, products);
}

/** How the order is paid: at once, later at the bank's or wallet's page, or at the door. */
function payment({ db, user, place, payload, origin }: Checkout, codigo: string, due: Reais): Partial<Pedido> {
  const sigla = payload.formaPagamento ?? '';
  // These members replace the defaults in newOrder(), where payment() is spread after status; the
  // order then waits for payment instead of approval.
  const later = (members: Partial<Pedido>): Partial<Pedido> => ({
    status: 'PAGAMENTO_PENDENTE',
    isOnlinePayment: true,
    pagamentoExpiraEm: timeAt(Date.now(), 15 * MINUTE),
    ...members,
  });
  // Has to come before the checks of the method: with nothing left to pay, neither a card nor an
  // accepted method is needed.
  if (due === 0) return { isOnlinePayment: true };
  if (sigla === 'GATEWAY') {
    const card = cardsOf(db, user._id).find(({ _id }) => _id === payload.cartaoId);
    refuseUnless(place.isGatewayActive && card, 'Cartão não encontrado');
    const { siglaCartao, lastNumber } = card;
    return { isOnlinePayment: true, creditCardId: card._id, pagamentoOnline: { siglaCartao, lastNumber } };
  }
  refuseUnless(
    paymentMethodsOf(place).some((method) => method.sigla === sigla),
    'O estabelecimento não aceita essa forma de pagamento',
  );
  if (!ONLINE_SIGLAS.includes(sigla)) return { valorParaTroco: payload.valorParaTroco ?? 0 };
  if (sigla === PIX) return later({ chavePagamento: `00020126TARVO${codigo}5204000053039865802BR6008SALVADOR6304` });
  refuseUnless(!payload.fundingSource || user.isNuPayAuthorized, 'O pagamento com NuPay não está mais autorizado');
  // No status is returned here, so the order keeps the default and waits for approval straight
  // away.
  if (payload.nonce || payload.fundingSource) return { isOnlinePayment: true };
  return later({ linkPagamento: `${origin}/_out/wallet/${codigo}` });
}

/** The order that a cart becomes; throws an `OrderRefusal` when it can't be placed like this. */
export function newOrder(checkout: Checkout): StoredOrder {
  const { db, user, place, lines, address, payload } = checkout;
  const precoProdutos = productsTotal(lines);
  refuseUnless(precoProdutos >= place.pedidoMinimo, 'O pedido ainda não chegou ao valor mínimo');

  const preco = address?.precoEntrega ?? 0;
  const coupon = couponValue(checkout, precoProdutos);
  // Coupon and cashback exclude each other, and the coupon wins. Cashback too is capped at the
  // products.
  const cashback = payload.useCashback && !coupon ? Math.min(availableCashback(db, user._id), precoProdutos) : 0;
  const fee = serviceFee(place.taxServiceConfig, precoProdutos - coupon + (address ? chargedDelivery(address) : 0));
  // The total is kept before deductions, and due after them. With products at 40, delivery 5, a
  // fee of 3.5 and a coupon of 10, precoTotal is 48.5 and due is 38.5.
  const precoTotal = roundToCents(precoProdutos + preco + fee);
  const due = roundToCents(precoTotal - coupon - cashback);
  const isPix = payload.formaPagamento === PIX;
  refuseUnless(!cashback || isPix || due === 0, 'O cashback só pode ser usado com PIX');

  const earned = isPix && !coupon && !cashback ? earnedCashback(place, user, lines) : 0;
  // A zero spreads nothing, so an unused benefit leaves no member. Used and earned cashback share
  // the key cashbackPedido but can't meet, as earned is 0 whenever cashback was used.
  const benefits: Benefits = {
    ...(coupon && { cupomPedido: { valueOfDiscountCoupon: coupon }, precoTotalCupomDescontado: due }),
    ...(cashback && {
      cashbackPedido: { transactionType: 'Executada', totalValueCashbackUsed: cashback },
      precoTotalCashbackDescontado: due,
    }),
    ...(earned && { cashbackPedido: { transactionType: 'Agendada', totalValueCashback: earned } }),
  };
  const _id = db.nextId('e1');
  // payment() puts the code into the Pix key and the wallet link, so it must be known before the
  // order is put together.
  const codigo = codeFrom(_id);
  const now = timeAt(Date.now());
  const status: OrderStatus = 'AGUARDANDO_APROVACAO';
  return {
    _id,
    codigo,
    usuarioId: user._id,
    status,
    createdAt: now,
    updatedAt: now,
    placeId: place._id,
    entrega: { isRetirada: !address, preco, ...(address && { endereco: addressOnOrder(address) }) },
    latitudeUsuario: payload.latitude,
    longitudeUsuario: payload.longitude,
    observacao: payload.observacao,
    scheduleDelivery: schedule(checkout),
    usuarioRecebeu: false,
    isFinalizadoFechado: !place.isAberto,
    precoProdutos,
    precoTotal,
    isTaxService: place.taxServiceConfig !== undefined,
    ...(place.taxServiceConfig && { taxServiceInfo: place.taxServiceConfig }),
    ...benefits,
    formaPagamento: payload.formaPagamento ?? PIX,
    ...payment(checkout, codigo, due),
    produtos: lines,
    ...(payload.whenProductIsLacking && { whenProductIsLacking: payload.whenProductIsLacking }),
    isToSeparator: place.isSeparatorActive,
    hasBriselAccess: true,
    isProductReplacementFeatureFeedbackAvailable: false,
    serverOnly: { movesOn: true },
  };
}
