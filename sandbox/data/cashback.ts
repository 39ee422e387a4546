/*
 * Keeps a person's cashback as a list of credits and debits, with no stored balance: what is
 * available or pending is summed from the entries on each call. The records turn amounts into text
 * for display. The seed walks through the orders from oldest to newest with a running balance,
 * since what is spent depends on what was earned before, and steers it to a fixed final sum.
 */
import type { CashbackBalance, CashbackStatementEntry, CashbackTransaction } from '../../src/records/benefits';
import type { DateTime, Id, Reais } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { moneyText, roundToCents } from '../server/money.ts';
import { DAY, HOUR, timeAt } from '../server/time.ts';
import { PAYMENT_METHODS } from './paymentMethods.ts';

/** One line of a person's statement: what an order earned or what was spent on it. */
export type StoredCashbackEntry = {
  _id: Id;
  usuarioId: Id;
  placeId: Id;
  tipo: 'CREDITO' | 'DEBITO';
  /**
   * Written without a sign; `tipo` decides whether `sumOf` adds or subtracts it.
   */
  valor: Reais;
  created_at: DateTime;
  /** What was earned can be spent from then on; until then it is pending. */
  liberadoEm: DateTime;
  pedidoCodigo: string;
  valorTotalDoPedido: Reais;
  /** A sigla. */
  formaPagamento: string;
};

/** Newest first. */
export const statementOf = (db: Database, usuarioId: Id): StoredCashbackEntry[] =>
  db.cashback
    .where((entry) => entry.usuarioId === usuarioId)
    .sort((one, other) => other.created_at.localeCompare(one.created_at));

/**
 * Measured against the clock at the time of the call, so an entry moves from pending to available
 * without being written again.
 */
const isPending = (entry: StoredCashbackEntry): boolean => Date.parse(entry.liberadoEm) > Date.now();

/**
 * Adds whole cents, because sums of fractions drift: a credit of 2.44 and a debit of 0.98 give 244
 * - 98 = 146, thus 1.46.
 */
const sumOf = (entries: StoredCashbackEntry[]): Reais => {
  const cents = entries.map(({ tipo, valor }) => Math.round(valor * 100) * (tipo === 'CREDITO' ? 1 : -1));
  return cents.reduce((sum, one) => sum + one, 0) / 100;
};

export const availableCashback = (db: Database, usuarioId: Id): Reais =>
  sumOf(statementOf(db, usuarioId).filter((entry) => !isPending(entry)));

export const pendingCashback = (db: Database, usuarioId: Id): Reais =>
  sumOf(statementOf(db, usuarioId).filter(isPending));

/**
 * Cuts up the formatted text, so it counts on a plain space after the symbol and a comma before
 * the cents; a part that is not found becomes empty.
 */
export function balanceRecord(value: Reais): CashbackBalance {
  const [currencySymbol = '', currencyNoSymbol = ''] = moneyText(value).split(' ');
  const [reais = '', centavos = ''] = currencyNoSymbol.split(',');
  return { currencySymbol, currencyNoSymbol, currencyValue: value, reais, centavos };
}

export function statementRecord(db: Database, entry: StoredCashbackEntry): CashbackStatementEntry {
  const place = db.places.get(entry.placeId)?.nomeExibicao ?? 'Tarvo Delivery';
  return {
    _id: entry._id,
    tipo: entry.tipo,
    descricao: entry.tipo === 'CREDITO' ? `Cashback de ${place}` : `Usado em ${place}`,
    currency: moneyText(entry.valor),
    created_at: entry.created_at,
  };
}

export const transactionRecord = (entry: StoredCashbackEntry): CashbackTransaction => ({
  dataDoLancamento: entry.created_at,
  pedidoCodigo: entry.pedidoCodigo,
  tipoDoLancamento: entry.tipo,
  valorCashback: moneyText(entry.valor),
  valorTotalDoPedido: moneyText(entry.valorTotalDoPedido),
  formaDePagamento: PAYMENT_METHODS[entry.formaPagamento]?.nome ?? entry.formaPagamento,
});

const ORDER_TOTALS = [48.8, 92, 35.8, 61.4, 27.6, 118.2, 74.6, 53.2];
const PLACES = [1, 8, 3, 15, 4, 10, 16];
const METHODS = ['PIX_CARTEIRAS_DIGITAIS', 'GATEWAY', 'VISA_CREDITO', 'PICPAY_CARTEIRAS_DIGITAIS'];
const ENTRIES = 45;
/** The two latest orders: earned, not to be spent yet. */
const PENDING = [8, 4.5];
const AVAILABLE = 30;

/** Ana's half year of orders, oldest first: 5 % back each time, and part of the balance spent on every fourth. */
export function seedCashback(db: Database): void {
  let balance = 0;
  const settled = ENTRIES - PENDING.length;
  for (let at = 0; at < ENTRIES; at++) {
    const total = ORDER_TOTALS[at % ORDER_TOTALS.length] as Reais;
    // Undefined for the first 43 entries, whose index here is negative; entries 43 and 44 get 8
    // and 4.5.
    const pending = PENDING[at - settled];
    const isSpending = pending === undefined && at % 4 === 3;
    // The last settled entry, 42, earns whatever is lacking to 30. It must not fall on a spending
    // turn, or this amount would go unused; 42 % 4 is 2, so it does not.
    const earned = at === settled - 1 ? roundToCents(AVAILABLE - balance) : roundToCents(total * 0.05);
    const valor = pending ?? (isSpending ? roundToCents(balance * 0.4) : earned);
    // Pending amounts stay out of the balance. By entry 3 it is 8.83, of which 3.53 is spent,
    // leaving 5.30.
    if (pending === undefined) balance = roundToCents(balance + (isSpending ? -valor : valor));
    // Four days apart, less up to four hours: the first entry is 177 days old and the last 20
    // hours.
    const age = (ENTRIES - at) * 4 * DAY - 3 * DAY - (at % 5) * HOUR;
    const _id = idOf('f6', at + 1);
    // A credit's order total is worked back from its amount, as 5 % times 20 is the whole; so the
    // topped-up and pending entries agree with their totals too.
    db.cashback.set(_id, {
      _id,
      usuarioId: idOf('a1', 1),
      placeId: idOf('b1', PLACES[at % PLACES.length] as number),
      tipo: isSpending ? 'DEBITO' : 'CREDITO',
      valor,
      created_at: timeAt(db.seededAt, -age),
      liberadoEm: timeAt(db.seededAt, pending === undefined ? -age : 7 * DAY),
      pedidoCodigo: `CB${String(7300 + at * 37)}`,
      valorTotalDoPedido: isSpending ? total : roundToCents(valor * 20),
      formaPagamento: METHODS[at % METHODS.length] as string,
    });
  }
}
