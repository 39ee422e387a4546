/*
 * Applies what an order changes in its owner's benefits. The coupon is marked as used, cashback
 * spent or earned becomes records of its own, and the order is stamped on the place's card, which
 * may yield a new coupon. The steps don't look for earlier runs, so settleBenefits() must be
 * called once per order.
 */
import type { Id } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { DAY, HOUR, timeAt } from '../server/time.ts';
import { fidelityCoupon } from './coupons.ts';
import { fidelityCardInProgress } from './fidelityCards.ts';
import type { StoredOrder } from './orders.ts';
import { placeRecord } from './placeRecord.ts';

function recordCashback(db: Database, order: StoredOrder): void {
  const { totalValueCashbackUsed: used = 0, totalValueCashback: earned = 0 } = order.cashbackPedido ?? {};
  const now = Date.now();
  const add = (tipo: 'CREDITO' | 'DEBITO', valor: number, spendableAt: number) => {
    const _id = db.nextId('f6');
    db.cashback.set(_id, {
      _id,
      usuarioId: order.usuarioId,
      placeId: order.placeId,
      tipo,
      valor,
      created_at: timeAt(now),
      liberadoEm: timeAt(spendableAt),
      pedidoCodigo: order.codigo,
      valorTotalDoPedido: order.precoTotal,
      formaPagamento: order.formaPagamento,
    });
  };
  if (used > 0) add('DEBITO', used, now);
  // Earned cashback is released 12 hours later, whereas the debit above counts at once.
  if (earned > 0) add('CREDITO', earned, now + 12 * HOUR);
}

function stampFidelityCard(db: Database, order: StoredOrder): void {
  const place = db.places.get(order.placeId);
  const user = db.users.get(order.usuarioId);
  if (!place || !user) return;
  let card = fidelityCardInProgress(db, user._id, place._id);
  if (!card) {
    if (!place.fidelityCard) return;
    const _id = db.nextId('f5');
    // The place's terms are copied onto the card when it starts; the members after the spread win
    // over them.
    card = db.fidelityCards.set(_id, {
      _id,
      usuarioId: user._id,
      placeId: place._id,
      ...place.fidelityCard,
      ordersIds: [],
      expirationDate: timeAt(Date.now(), 30 * DAY),
      status: 'IN_PROGRESS',
    });
  }
  card.ordersIds = [...card.ordersIds, order._id];
  // With qtOrdersToReward at 10, the first nine orders return here, and the tenth completes the
  // card and issues the coupon.
  if (card.ordersIds.length < card.qtOrdersToReward) return;
  card.status = 'COMPLETED';
  const { rewardValue } = card;
  const reward = fidelityCoupon(Date.now(), {
    code: `FIEL${rewardValue}`,
    value: rewardValue,
    placeName: place.nomeExibicao,
  });
  const _id = db.nextId('f1');
  db.coupons.set(_id, { _id, ...reward, serverOnly: { usuarioId: user._id, placeIds: [place._id] } });
  const couponFidelityCard = {
    rewardValue,
    expirationDate: reward.endDate,
    place: placeRecord(db, place, { user }),
  };
  // The same object is kept in the person's hints and sent by push; the flag goes back to false
  // for this new reward.
  Object.assign(user.hints, { couponFidelityCard, hasSeenCouponFidelityCard: false });
  db.sendPush({ usuarioId: user._id, additionalData: { couponFidelityCard } });
}

/** What a newly placed order does to its owner's benefits: the coupon, the cashback and the place's stamp card. */
export function settleBenefits(db: Database, order: StoredOrder, couponId?: Id | ''): void {
  const coupon = couponId ? db.coupons.get(couponId) : undefined;
  if (coupon) coupon.isAvailable = false;
  recordCashback(db, order);
  stampFidelityCard(db, order);
}
