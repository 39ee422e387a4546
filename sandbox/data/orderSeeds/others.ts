/*
 * Generates orders for further people by counting, so that some of them have long lists. The
 * running number picks status, place, age and rating, with nothing random, so a reset gives the
 * same orders with times moved along.
 */
import type { Database } from '../../server/database.ts';
import { idOf } from '../../server/ids.ts';
import { DAY, HOUR, MINUTE, timeAt } from '../../server/time.ts';
import { evaluation } from '../reviews.ts';
import type { OrderSeed } from './orderFrom.ts';

const UNDER_WAY: OrderSeed['status'][] = ['AGUARDANDO_APROVACAO', 'APROVADO', 'EM_PRODUCAO', 'A_CAMINHO'];

const range = (length: number) => Array.from({ length }, (_, at) => at + 1);
/**
 * Keeps the codes at six characters: NINA01, or UM04 followed by 01.
 */
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Places that sell dinner. Orders at number 15 are paid with the card that this place issues. */
const DINNERS = [1, 15, 3, 8, 10, 4];

/**
 * Number 1 takes index 1 in both lists, so it is APROVADO at place 15 and 4 minutes old; number 4
 * wraps round to AGUARDANDO_APROVACAO.
 */
const underWay = (person: number, name: string, count: number): OrderSeed[] =>
  range(count).map((number) => ({
    codigo: `${name}${twoDigits(number)}`,
    status: UNDER_WAY[number % UNDER_WAY.length] as OrderSeed['status'],
    ago: number * 4 * MINUTE,
    person,
    place: DINNERS[number % DINNERS.length],
  }));

const finished = (db: Database, person: number, name: string, count: number): OrderSeed[] =>
  range(count).map((number) => {
    const ago = number * 3 * DAY + 2 * HOUR;
    const deliveredAt = timeAt(db.seededAt, -ago + 45 * MINUTE);
    const place = DINNERS[number % DINNERS.length];
    // Evaluation ids are person * 100 + number, so count must stay below 100: person 17 uses 1701
    // to 1725. Ratings run 4.5, 5, 4 and start over.
    return {
      codigo: `${name}${twoDigits(number)}`,
      status: 'ENTREGUE',
      ago,
      person,
      place,
      ...(place === 15 && { formaPagamento: 'CARTAO_PROPRIO_CREDITO' }),
      horarioEntregue: deliveredAt,
      entregueAt: deliveredAt,
      usuarioRecebeu: true,
      avaliacao: evaluation(idOf('e3', person * 100 + number), deliveredAt, {
        status: 'AVALIACAO',
        notaFinal: 4 + (number % 3) / 2,
      }),
    };
  });

/** People who have ordered once, long ago: no offer for a first order is kept for them, and no evaluation is due. */
const ORDERED_ONCE = [4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 16, 19, 20, 21];

export const otherOrders = (db: Database): OrderSeed[] => [
  ...underWay(14, 'NINA', 11),
  ...underWay(15, 'OTTO', 10),
  ...finished(db, 17, 'RUIP', 25),
  ...finished(db, 18, 'SARA', 20),
  ...ORDERED_ONCE.flatMap((person) => finished(db, person, `UM${twoDigits(person)}`, 1)),
  ...finished(db, 22, 'ZECA', 1).map((order) => ({ ...order, place: 48 })),
];
