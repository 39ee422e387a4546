/*
 * Checks coupons, cashback and fidelity cards over requests to a sandbox, and settles orders by
 * calling settleBenefits on its database directly. A fresh sandbox is started for each test,
 * because they use up coupons and move balances while expecting exact starting figures. The order
 * test reads the balances and the statement, settles two orders and reads them again, so its
 * expected numbers depend on that sequence.
 */
import type { CashbackBalance, CashbackStatementPage, Coupon, FidelityCard } from '../../src/records/benefits';
import type { ApiResponse } from '../../src/records/common';
import { settleBenefits } from '../data/orderBenefits.ts';
import type { StoredOrder } from '../data/orders.ts';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs } from '../testing.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

/**
 * Returns status and body together; read below unwraps the data member for tests that need nothing
 * else.
 */
const ana = <Body = ApiResponse>(method: string, path: string, content?: unknown) =>
  askAs<Body>(sandbox, '0001', method, path, content);
const read = async <Data>(path: string): Promise<Data> => (await ana<{ data: Data }>('GET', path)).body.data;

describe('coupons', () => {
  it('fit the cart they are asked for', async () => {
    const coupons = await read<Coupon[]>(`/coupon?placeId=${idOf('b1', 15)}&shoppingCartValue=50`);
    // Lists the codes whose flag is not set. Coupons that do not fit the cart are still in the
    // reply, so the screen can show them as unfit.
    const unfit = (member: 'isPlaceEligible' | 'hasMinimumValueOfShoppingCart') =>
      coupons.filter((coupon) => !coupon[member]).map(({ code }) => code);
    expect(unfit('isPlaceEligible')).toEqual(['SAUDE12', 'FIEL15', 'CACAU20']);
    expect(unfit('hasMinimumValueOfShoppingCart')).toEqual(['FESTANCA90', 'CACAU20']);
  });

  it('are added by their code, once', async () => {
    expect(await ana('POST', '/coupon', { code: 'BEMVINDO10' })).toMatchObject({ status: 200, body: { r: true } });
    // A refusal keeps status 200 and is told by r being false; ERRO500 below is the one that
    // changes the status.
    expect(await ana('POST', '/coupon', { code: 'BEMVINDO10' })).toMatchObject({ status: 200, body: { r: false } });
    expect(await ana('POST', '/coupon', { code: 'NAOEXISTE' })).toMatchObject({ status: 200, body: { r: false } });
    expect(await ana('POST', '/coupon', { code: 'ERRO500' })).toMatchObject({ status: 500 });
    const coupons = await read<Coupon[]>('/coupon?');
    expect(coupons.filter(({ code }) => code === 'BEMVINDO10')).toHaveLength(1);
  });
});

/**
 * Available money first, then pending, both as text with a decimal comma.
 */
const balances = async () => {
  const available = await read<CashbackBalance>('/cashback/get-cashback-saldo');
  const pending = await read<CashbackBalance>('/cashback/get-cashback-saldo-agendado');
  return [available.currencyNoSymbol, pending.currencyNoSymbol];
};

/**
 * A partial order cast to the full type, with the members that settling is tried with here;
 * benefits override or add to them.
 */
const orderAtDonaNice = (number: number, benefits: Partial<StoredOrder> = {}) =>
  ({
    _id: idOf('e1', number),
    codigo: `NOVO${number}`,
    usuarioId: idOf('a1', 1),
    placeId: idOf('b1', 1),
    precoTotal: 80,
    formaPagamento: 'PIX_CARTEIRAS_DIGITAIS',
    ...benefits,
  }) as StoredOrder;

it('an order spends and earns cashback, uses its coupon up and fills the fidelity card', async () => {
  expect(await balances()).toEqual(['30,00', '12,50']);
  const before = await read<CashbackStatementPage>('/cashback/get-cashback-extrato?limit=30&offset=0');
  // The page holds 30 entries, but the total counts the whole statement.
  expect(before).toMatchObject({ totalCount: 45, extratoTransacoes: { length: 30 } });

  const [coupon] = await read<Coupon[]>('/coupon?');
  // An executed transaction leaves the available balance at once: 30,00 less 19,90 is 10,10.
  const used = { transactionType: 'Executada', totalValueCashbackUsed: 19.9 };
  settleBenefits(sandbox.db, orderAtDonaNice(901, { cashbackPedido: used }));
  // A scheduled one adds to the pending balance instead: 12,50 and 4,00 make 16,50.
  const earned = { transactionType: 'Agendada', totalValueCashback: 4 };
  settleBenefits(sandbox.db, orderAtDonaNice(902, { cashbackPedido: earned }), coupon?._id);

  expect(await balances()).toEqual(['10,10', '16,50']);
  const after = await read<CashbackStatementPage>('/cashback/get-cashback-extrato?limit=30&offset=0');
  // One new entry for each of the two orders: 45 and 2.
  expect(after.totalCount).toBe(47);
  const unavailable = await read<Coupon[]>('/coupon/unavailabe');
  // Settling with the coupon's id has moved it to the list of unavailable ones.
  expect(unavailable.map(({ code }) => code)).toContain(coupon?.code);

  // One of three stamps was there before.
  const cards = (await ana<FidelityCard[]>('GET', `/fidelity-cards/users/${idOf('a1', 1)}?status=COMPLETED`)).body;
  // The two orders above bring the missing stamps, which is why the card is now found under
  // COMPLETED.
  expect(cards.find(({ place }) => place.nomeExibicao === 'Cantina Dona Nice')?.ordersIds).toHaveLength(3);
  // Filling the card also leaves a hint on the user with the reward to announce.
  expect(sandbox.db.users.get(idOf('a1', 1))?.hints.couponFidelityCard?.rewardValue).toBe(15);
});

it('fidelity cards come by pages, and nobody reads those of another person', async () => {
  const path = `/fidelity-cards/users/${idOf('a1', 1)}?status=IN_PROGRESS&limit=30`;
  const first = (await ana<FidelityCard[]>('GET', path)).body;
  // The next page is asked for by the id of the last card seen, not by a number. With 31 cards and
  // a limit of 30, one is left for it.
  const second = (await ana<FidelityCard[]>('GET', `${path}&lastId=${first.at(-1)?._id}`)).body;
  expect([first.length, second.length]).toEqual([30, 1]);
  expect(first.map(({ _id }) => _id)).not.toContain(second[0]?._id);
  // Person 0002 asks with the id of person 0001 in the path.
  expect(await askAs(sandbox, '0002', 'GET', path)).toMatchObject({ status: 403 });
});
