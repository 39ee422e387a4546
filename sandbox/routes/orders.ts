/*
 * Serves a signed-in person's orders and evaluations, and a place's reviews to guests. The
 * signed-in handlers look records up among the caller's own orders, so an id belonging to someone
 * else is treated like one that does not exist. Checks come before changes, and changes are made
 * on the stored objects themselves. Calls about delivery also carry the `updatedAt` the person
 * last saw, which must still match, while status changes go through `setOrderStatus`. An
 * evaluation is created when delivery is confirmed and answered later through its own id.
 */
import type { Avaliacao, EvaluationPayload, HelpTicket, OrdersPage } from '../../src/records/order';
import { isCurrent, isInProgress, orderListEntry, orderRecord, ordersOf, type StoredOrder } from '../data/orders.ts';
import { evaluation, reviewsOf } from '../data/reviews.ts';
import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { pageWithTotal } from '../server/paging.ts';
import { json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { timeAt } from '../server/time.ts';
import { keepMoving, setOrderStatus } from './orderProgress.ts';
import { type PersonCall, personRoute } from './personRoute.ts';
import { closeExpiredSuggestions, confirmReplacements } from './replacements.ts';

const NOT_FOUND = 'Pedido não encontrado';

/** By `_id`, or by code where a record had no id. */
const ownOrder = (db: Database, user: StoredUser, key: unknown): StoredOrder | undefined =>
  ordersOf(db, user._id).find(({ _id, codigo }) => _id === key || codigo === key);

/**
 * Renews `updatedAt` where the status stays as it is, because `asSeen` compares that time to tell
 * whether a person acts on an outdated screen.
 */
const touch = (order: StoredOrder): void => {
  order.updatedAt = timeAt(Date.now());
};

const reading: Route[] = [
  personRoute('GET', '/pedidos/usuario/:userId/minimal/pagined', ({ query, user }, db) => {
    // The total is taken together with the page, and list entries are built just for the orders on
    // that page.
    const { data, totalCount } = pageWithTotal(ordersOf(db, user._id), query);
    const page: OrdersPage = { data: data.map((order) => orderListEntry(db, order)), totalCount };
    return ok(page);
  }),
  personRoute('GET', '/pedidos/usuario/codigo/:codigo', ({ origin, params, user }, db) => {
    const order = ownOrder(db, user, params.codigo);
    if (!order) return json({ errors: [NOT_FOUND] });
    // Errors set on the record replace the whole answer, and an order read this way does not get
    // its expired suggestions closed.
    if (order.serverOnly.readErrors) return json({ errors: order.serverOnly.readErrors });
    // Has to run before `orderRecord`, or the answer would show the order as it was before the
    // closing.
    closeExpiredSuggestions(db, order);
    return json(orderRecord(db, order, origin));
  }),
  personRoute('GET', '/pedidos/last-order-ongoing', ({ origin, user }, db) => {
    const order = ordersOf(db, user._id).find(isInProgress);
    // The app would open anything but an empty body as an order.
    return order ? json(orderRecord(db, order, origin)) : { status: 200 };
  }),
  personRoute('GET', '/usuarios/pedidos-correntes/count', ({ user }, db) =>
    json(ordersOf(db, user._id).filter(isCurrent).length),
  ),
];

function cancel({ body, user }: PersonCall, db: Database): Reply {
  const order = ownOrder(db, user, body?.pedidoId);
  if (!order) return refuse(NOT_FOUND);
  // Errors set on the record win over the status check, so such an order gives them even while it
  // still awaits approval.
  if (order.serverOnly.cancelErrors) return refuse(...order.serverOnly.cancelErrors);
  if (order.status !== 'AGUARDANDO_APROVACAO') return refuse('O estabelecimento já aprovou o seu pedido');
  setOrderStatus(db, order, 'CANCELADO');
  order.canceladoUsuario = true;
  return ok();
}

/** The order as the person saw it when pressing; nothing when it has changed since. */
const asSeen = (db: Database, { body, user }: PersonCall): StoredOrder | undefined => {
  const order = ownOrder(db, user, body?.pedidoId);
  // With no order and no time in the body both sides are undefined and equal, yet the result is
  // still undefined. Callers therefore need one check for an unknown order and a changed one.
  return order?.updatedAt === body?.pedidoUpdatedAt ? order : undefined;
};

const STALE = 'O pedido mudou. Atualize a tela e tente novamente.';

const acting: Route[] = [
  personRoute('POST', '/pedidos/usuario/cancelar', cancel),
  personRoute('POST', '/pedidos/usuario/:orderId/usuario-remover-pedido', ({ params, user }, db) => {
    const order = ownOrder(db, user, params.orderId);
    if (!order) return refuse(NOT_FOUND);
    if (isCurrent(order)) return refuse('O pedido ainda está em andamento');
    // The record stays in the database and is only marked, after `isCurrent` has ruled out an
    // order still under way.
    order.serverOnly.isRemoved = true;
    return ok();
  }),
  personRoute('POST', '/pedidos/usuario/entregar', (call, db) => {
    const order = asSeen(db, call);
    if (!order) return refuse(STALE);
    // Either branch comes before the evaluation below, which takes the order's `updatedAt`. An
    // order that is already delivered keeps its status and only gets a new time.
    if (order.status === 'ENTREGUE') touch(order);
    else setOrderStatus(db, order, 'ENTREGUE');
    order.usuarioRecebeu = true;
    // Takes back an earlier report of non-delivery, so the two flags never both stay true after
    // this call.
    order.usuarioNaoRecebeu = false;
    // An evaluation that exists is kept with its answers, and in that case no new id is drawn
    // either.
    order.avaliacao ??= evaluation(db.nextId('e3'), order.updatedAt);
    return ok();
  }),
  personRoute('POST', '/pedidos/usuario/nao-entregue', (call, db) => {
    const order = asSeen(db, call);
    if (!order) return refuse(STALE);
    // The order goes back to the step before delivery: ready for one that is picked up, on its way
    // for one that is brought.
    setOrderStatus(db, order, order.entrega.isRetirada ? 'PRONTO' : 'A_CAMINHO');
    order.usuarioNaoRecebeu = true;
    // Not awaited, so the reply does not wait for the order's further progress.
    void keepMoving(db, order);
    return ok();
  }),
  personRoute('PUT', '/pedidos/:orderId/hints', ({ body, params, user }, db) => {
    const order = ownOrder(db, user, params.orderId);
    // A shallow merge: stored `{ a: 1, b: 2 }` with a body of `{ b: 3 }` becomes `{ a: 1, b: 3 }`.
    // An unknown order changes nothing and is still answered with ok.
    if (order) order.hints = { ...order.hints, ...body };
    return ok();
  }),
  personRoute('POST', '/pedidos/:orderId/help', ({ body, params, user }, db) => {
    const { detalhes = '', files = [] } = body as HelpTicket;
    if (!ownOrder(db, user, params.orderId)) return refuse(NOT_FOUND);
    if (detalhes.includes('#recusa')) return refuse('Já recebemos um chamado desse pedido', 'Aguarde a nossa resposta');
    // Blank text counts as empty, but the length is taken untrimmed: 1000 characters pass and 1001
    // are refused.
    if (!detalhes.trim() || detalhes.length > 1000) return refuse('Conte o que aconteceu em até 1000 letras');
    return files.length > 3 ? refuse('Envie até 3 fotos') : ok();
  }),
  personRoute('PUT', '/orders/:orderId/products/suggestions/confirm', confirmReplacements),
];

/**
 * Given an undefined id, this can match an order without an evaluation, but what it returns is
 * then undefined as well, so callers still see nothing found.
 */
const ownEvaluation = (db: Database, user: StoredUser, evaluationId: unknown): Avaliacao | undefined =>
  ordersOf(db, user._id).find(({ avaliacao }) => avaliacao?._id === evaluationId)?.avaliacao;

function evaluate({ body, user }: PersonCall, db: Database): Reply {
  const { avaliacaoId, respostas = [], comentario = '' } = body as EvaluationPayload;
  const found = ownEvaluation(db, user, avaliacaoId);
  if (!found) return refuse('Avaliação não encontrada');
  if (comentario.includes('#recusa')) return refuse('Seu comentário não pôde ser publicado', 'Revise o texto');
  // Only a `TICKET` can be answered. The assignment below moves it to `AVALIACAO`, so a second
  // answer stops here.
  if (found.status !== 'TICKET') return refuse('Você já avaliou esse pedido');
  // Counts answers of every type, before the numeric ones are picked out for the average.
  if (respostas.length !== found.quesitos.length) return refuse('Responda todas as perguntas');
  const stars = respostas.filter((answer) => typeof answer === 'number');
  // Answers 5, 4, 4 and one text give 13 / 3, stored as 4.3 after rounding to one decimal. Without
  // any numeric answer the divisor is 1 and the mark is 0 instead of NaN.
  const average = stars.reduce((sum, one) => sum + one, 0) / (stars.length || 1);
  // `found` is the object held by the order, so writing into it updates the order without a
  // separate save.
  Object.assign(found, {
    status: 'AVALIACAO',
    notaFinal: Math.round(average * 10) / 10,
    comentarioUsuario: comentario,
  });
  const result: { avaliacaoLojaApp: boolean } = { avaliacaoLojaApp: user.serverOnly.hasRatedApp === true };
  return ok(result);
}

const evaluations: Route[] = [
  personRoute('POST', '/avaliacoes/responder/v2', evaluate),
  personRoute('PUT', '/avaliacoes/excluir-avaliacao', ({ body, user }, db) => {
    const found = ownEvaluation(db, user, body?.avaliacaoId);
    if (!found) return refuse('Avaliação não encontrada');
    found.isExcluida = true;
    return ok();
  }),
  {
    method: 'GET',
    path: '/avaliacoes/place/:placeId/app',
    access: 'guest',
    handle: ({ params }, db) => json(reviewsOf(db, params.placeId ?? '')),
  },
];

export const orderRoutes: Route[] = [...reading, ...acting, ...evaluations];
