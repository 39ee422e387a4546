/*
 * Keeps the coupons of single users and works out whether they can be spent. Stored coupons carry
 * a serverOnly part with the owner and, if limited, the accepting places; couponRecord strips that
 * part and sets the flags that depend on the clock and the cart. The two coupon builders return
 * neither an _id nor serverOnly, so whoever stores their result must add both, as seedCoupons
 * does.
 */
import type { Coupon } from '../../src/records/benefits';
import type { Id, Reais } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { DAY, HOUR, timeAt } from '../server/time.ts';
import { ONLINE_SIGLAS, PAYMENT_METHODS } from './paymentMethods.ts';

/** `couponRecord` gives what the app reads. */
export type StoredCoupon = Omit<Coupon, 'hasMinimumValueOfShoppingCart' | 'isPlaceEligible' | 'cartId'> & {
  serverOnly: {
    /**
     * The owner. A code isn't unique across users: FIEL15 is seeded twice, as separate records for
     * persons 1 and 6.
     */
    usuarioId: Id;
    /** The places that accept it; absent: all of them. */
    placeIds?: Id[];
  };
};

export const couponsOf = (db: Database, usuarioId: Id): StoredCoupon[] =>
  db.coupons.where((coupon) => coupon.serverOnly.usuarioId === usuarioId);

/**
 * Expiry is checked at reading time, so a coupon lapses without a write. An endDate equal to the
 * current moment counts as expired, and one that Date.parse can't read gives NaN, which makes the
 * comparison false.
 */
export const isCouponUsable = (coupon: StoredCoupon): boolean =>
  coupon.isAvailable && Date.parse(coupon.endDate) > Date.now();

/**
 * An absent list yields undefined, which ?? turns into true. An empty list yields false for each
 * place, so the two must not be mixed up: CACAU20 has an empty one and is refused everywhere.
 */
const takesPlace = (coupon: StoredCoupon, placeId: Id): boolean =>
  coupon.serverOnly.placeIds?.includes(placeId) ?? true;

/** Whether a place takes part in the campaign that a coupon belongs to. */
export const isPlaceInCampaign = (db: Database, campaignId: Id, placeId: Id): boolean =>
  db.coupons.find((coupon) => coupon.promotionalCampaignId === campaignId && takesPlace(coupon, placeId)) !== undefined;

/** Without a cart there is nothing that a coupon could refuse. */
export function couponRecord(
  { serverOnly, ...coupon }: StoredCoupon,
  cart: { placeId?: Id; value?: Reais } = {},
): Coupon {
  // The flags must follow the spread, or the stored isAvailable would win over the one checked
  // against the clock. serverOnly is put back only for the helpers and stays out of the result.
  // The minimum is inclusive: with a minimum of 30, a cart of 30 passes and one of 29.99 fails. A
  // cart value of 0 is still compared, since only undefined skips the check.
  return {
    ...coupon,
    isAvailable: isCouponUsable({ serverOnly, ...coupon }),
    isPlaceEligible: !cart.placeId || takesPlace({ serverOnly, ...coupon }, cart.placeId),
    hasMinimumValueOfShoppingCart: cart.value === undefined || cart.value >= coupon.minimumValueOfShoppingCart,
  };
}

/**
 * The methods are the keys of PAYMENT_METHODS, so one added there is accepted by these coupons as
 * well. Spreading copies only the top level: the coupons built from this share one array, which
 * must not be changed in place.
 */
const EVERY_PAYMENT = {
  paymentMethods: Object.keys(PAYMENT_METHODS),
  paymentMessage: { message: 'Válido para', paymentMethod: 'todas as formas de pagamento' },
};
const PAID_IN_THE_APP = {
  paymentMethods: ONLINE_SIGLAS,
  paymentMessage: { message: 'Válido apenas para pagamento', paymentMethod: 'pelo app' },
};

/** What everybody can type in. */
export const WELCOME_CODE = 'BEMVINDO10';
/**
 * The 30 days run from the `now` that the caller passes. No seed below uses campaign 101, so among
 * these coupons isPlaceInCampaign can match it only once a welcome coupon has been stored.
 */
export const welcomeCoupon = (now: number): Omit<StoredCoupon, '_id' | 'serverOnly'> => ({
  code: WELCOME_CODE,
  absoluteValue: 10,
  endDate: timeAt(now, 30 * DAY),
  minimumValueOfShoppingCart: 30,
  isAvailable: true,
  promotionalCampaignId: idOf('f4', 101),
  ...EVERY_PAYMENT,
});

/** The reward of a full fidelity card: two weeks to spend it at the same place. */
export const fidelityCoupon = (
  now: number,
  { code, value, placeName }: { code: string; value: Reais; placeName: string },
): Omit<StoredCoupon, '_id' | 'serverOnly'> => ({
  code,
  absoluteValue: value,
  endDate: timeAt(now, 14 * DAY),
  minimumValueOfShoppingCart: value,
  isAvailable: true,
  promotionalCampaignCouponType: 'FIDELITY_CARD',
  placeName,
  ...PAID_IN_THE_APP,
});

/**
 * Owner of all the seeds below but the last two.
 */
const ANA = idOf('a1', 1);
const places = (...numbers: number[]): Id[] => numbers.map((number) => idOf('b1', number));

export function seedCoupons(db: Database): void {
  // End dates count from the seeding, while isCouponUsable compares them with the current time, so
  // seeded coupons lapse as the database ages: SONOPIX8 after 3 days, FESTANCA90 after 20.
  const now = db.seededAt;
  // Between them the seeds reach the different refusals: FESTANCA90 needs a cart of 900, SAUDE12
  // takes place 14 alone, and DOMINGO5 is both past its date and switched off.
  const seeds: Omit<StoredCoupon, '_id'>[] = [
    {
      code: 'VOLTEI10',
      absoluteValue: 10,
      endDate: timeAt(now, 9 * DAY),
      minimumValueOfShoppingCart: 30,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 102),
      ...EVERY_PAYMENT,
      serverOnly: { usuarioId: ANA },
    },
    {
      code: 'FESTANCA90',
      absoluteValue: 90,
      endDate: timeAt(now, 20 * DAY),
      minimumValueOfShoppingCart: 900,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 103),
      ...EVERY_PAYMENT,
      serverOnly: { usuarioId: ANA },
    },
    {
      code: 'SAUDE12',
      absoluteValue: 12,
      endDate: timeAt(now, 5 * DAY),
      minimumValueOfShoppingCart: 25,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 104),
      ...EVERY_PAYMENT,
      serverOnly: { usuarioId: ANA, placeIds: places(14) },
    },
    {
      code: 'SONOPIX8',
      absoluteValue: 8,
      endDate: timeAt(now, 3 * DAY),
      minimumValueOfShoppingCart: 20,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 105),
      paymentMethods: ['PIX_CARTEIRAS_DIGITAIS'],
      paymentMessage: { message: 'Válido apenas para pagamento com', paymentMethod: 'Pix' },
      serverOnly: { usuarioId: ANA },
    },
    {
      ...fidelityCoupon(now, { code: 'FIEL15', value: 15, placeName: 'Cantina Dona Nice' }),
      serverOnly: { usuarioId: ANA, placeIds: places(1) },
    },
    {
      code: 'ORLA7',
      absoluteValue: 7.5,
      endDate: timeAt(now, 12 * DAY),
      minimumValueOfShoppingCart: 35,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 106),
      ...PAID_IN_THE_APP,
      serverOnly: { usuarioId: ANA, placeIds: places(1, 3, 4, 7, 8, 10, 15, 16) },
    },
    {
      code: 'CACAU20',
      absoluteValue: 20,
      endDate: timeAt(now, 16 * DAY),
      minimumValueOfShoppingCart: 60,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 107),
      ...EVERY_PAYMENT,
      // No place takes part in this campaign yet.
      serverOnly: { usuarioId: ANA, placeIds: [] },
    },
    {
      code: 'DOMINGO5',
      absoluteValue: 5,
      endDate: timeAt(now, -2 * DAY - 3 * HOUR),
      minimumValueOfShoppingCart: 20,
      isAvailable: false,
      promotionalCampaignId: idOf('f4', 108),
      ...EVERY_PAYMENT,
      serverOnly: { usuarioId: ANA },
    },
    {
      code: 'PRAVOCE12',
      absoluteValue: 12,
      endDate: timeAt(now, 10 * DAY),
      minimumValueOfShoppingCart: 40,
      isAvailable: true,
      promotionalCampaignId: idOf('f4', 109),
      ...EVERY_PAYMENT,
      serverOnly: { usuarioId: idOf('a1', 4) },
    },
    {
      ...fidelityCoupon(now, { code: 'FIEL15', value: 15, placeName: 'Cantina Dona Nice' }),
      serverOnly: { usuarioId: idOf('a1', 6), placeIds: places(1) },
    },
  ];
  // Ids follow the position in the list, so a new seed goes at the end; one put in earlier would
  // shift the ids of those after it.
  seeds.forEach((seed, index) => {
    const _id = idOf('f1', index + 1);
    db.coupons.set(_id, { _id, ...seed });
  });
}
