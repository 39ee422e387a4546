/*
 * Serves a person's coupons, cashback and fidelity cards, along with a few banners and rule pages.
 * Handlers fetch what belongs to the signed-in user, filter or page it, and turn the stored
 * entries into records just before replying. Coupons are split by one test, isCouponUsable, so a
 * coupon is in either the usable or the unavailable list. The statement and the cards are cut by
 * the same pageOf, though the cards are asked for by the last id seen.
 */
import type {
  CashbackStatementPage,
  FidelityCardListStatus,
  FidelityCardRegulation,
  LotteryBanner,
} from '../../src/records/benefits';
import {
  availableCashback,
  balanceRecord,
  pendingCashback,
  statementOf,
  statementRecord,
  transactionRecord,
} from '../data/cashback.ts';
import { couponRecord, couponsOf, isCouponUsable, WELCOME_CODE, welcomeCoupon } from '../data/coupons.ts';
import { fidelityCardRecord, fidelityCardsOf } from '../data/fidelityCards.ts';
import { cdnImage } from '../data/pictures/index.ts';
import { idOf } from '../server/ids.ts';
import { pageOf } from '../server/paging.ts';
import { fail, json, ok, type Route, refuse } from '../server/router.ts';
import { personRoute } from './personRoute.ts';

/** Feira de Santana has yet to join the cashback programme. */
const CITY_WITHOUT_CASHBACK = idOf('c1', 2);

const coupons: Route[] = [
  personRoute('GET', '/coupon', ({ query, user }, db) => {
    // Stays undefined when no cart value is sent, since Number would make NaN of it.
    const value = query.shoppingCartValue === undefined ? undefined : Number(query.shoppingCartValue);
    const usable = couponsOf(db, user._id).filter(isCouponUsable);
    // A coupon that does not suit the place or the value is not filtered out; both are passed on
    // for its record to judge.
    return ok(usable.map((coupon) => couponRecord(coupon, { placeId: query.placeId, value })));
  }),

  personRoute('GET', '/coupon/unavailabe', ({ user }, db) =>
    ok(
      couponsOf(db, user._id)
        .filter((coupon) => !isCouponUsable(coupon))
        .map((coupon) => couponRecord(coupon)),
    ),
  ),

  personRoute('POST', '/coupon', ({ body, user }, db) => {
    if (body?.code === 'ERRO500') return fail();
    if (body?.code !== WELCOME_CODE) return refuse('Cupom não encontrado');
    // Looks through used coupons too, so the welcome coupon cannot be added again once it is
    // spent.
    if (couponsOf(db, user._id).some(({ code }) => code === WELCOME_CODE)) return refuse('Você já tem este cupom');
    const _id = db.nextId('f1');
    // The owner is kept under serverOnly, apart from the members that describe the coupon.
    db.coupons.set(_id, { _id, ...welcomeCoupon(Date.now()), serverOnly: { usuarioId: user._id } });
    return ok();
  }),

  personRoute('PUT', '/coupon/active-user', ({ user }) => {
    user.isCouponActive = true;
    return ok();
  }),
];

const cashback: Route[] = [
  personRoute('GET', '/util/banner/exibir-cashback', ({ query: { municipioId = '' } }, db) =>
    json(db.cities.get(municipioId) !== undefined && municipioId !== CITY_WITHOUT_CASHBACK),
  ),

  personRoute('GET', '/cashback/get-cashback-saldo', ({ user }, db) =>
    ok(balanceRecord(availableCashback(db, user._id))),
  ),

  personRoute('GET', '/cashback/get-cashback-saldo-agendado', ({ user }, db) =>
    ok(balanceRecord(pendingCashback(db, user._id))),
  ),

  personRoute('GET', '/cashback/get-cashback-extrato', ({ query, user }, db) => {
    // Kept whole, because the total must count the entries beyond the requested page as well.
    const statement = statementOf(db, user._id);
    return ok({
      extratoTransacoes: pageOf(statement, query).map((entry) => statementRecord(db, entry)),
      totalCount: statement.length,
    } satisfies CashbackStatementPage);
  }),

  personRoute('GET', '/cashback/get-cashback-transacao', ({ query, user }, db) => {
    // Despite its name, buscaTag carries the entry's id. The search stays within the person's own
    // statement.
    const entry = statementOf(db, user._id).find(({ _id }) => _id === query.buscaTag);
    return entry ? ok(transactionRecord(entry)) : refuse('Transação não encontrada');
  }),

  personRoute('PUT', '/cashback/set-cashback-usuario', ({ query, user }) => {
    // Only the exact words pass, so a missing or misspelt option is refused instead of being read
    // as off.
    if (query.cashbackAtivo !== 'true' && query.cashbackAtivo !== 'false') return refuse('Opção inválida');
    user.cashbackAtivo = query.cashbackAtivo === 'true';
    return ok();
  }),
];

const fidelityAndLottery: Route[] = [
  personRoute('GET', '/fidelity-cards/users/:userId', ({ query, user }, db) => {
    const cards = fidelityCardsOf(db, user._id, query.status as FidelityCardListStatus);
    // Turns the last seen id into an offset: a card at index 29 starts the next page at 30. An id
    // that is not in the list gives -1 + 1, so the first page comes again.
    const offset = query.lastId ? cards.findIndex(({ _id }) => _id === query.lastId) + 1 : 0;
    const page = pageOf(cards, { limit: query.limit ?? '30', offset: String(offset) });
    // A card without a record is dropped after the page was cut, so a page can be shorter than its
    // limit.
    return json(page.flatMap((card) => fidelityCardRecord(db, card) ?? []));
  }),

  {
    method: 'GET',
    path: '/fidelity-cards/regulation',
    access: 'guest',
    handle: ({ origin }) =>
      json({ url: `${origin}/_out/pages/regulamento-cartao-fidelidade` } satisfies FidelityCardRegulation),
  },

  personRoute('GET', '/lotteries/banner', ({ origin }) =>
    ok({
      image: cdnImage('banners', 'Peça e concorra a uma bicicleta'),
      linkUrl: `${origin}/_out/pages/sorteio`,
    } satisfies LotteryBanner),
  ),
];

export const benefitRoutes: Route[] = [...coupons, ...cashback, ...fidelityAndLottery];
