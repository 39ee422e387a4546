import type { Reais } from '../../src/records/common';
import type { ConfirmSuggestionsPayload, OrderProductLine, Pedido, ProductSuggestion } from '../../src/records/order';
import { serviceFee } from '../data/delivery.ts';
import { orderRecord, type StoredOrder } from '../data/orders.ts';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { json, ok, type Reply, refuse } from '../server/router.ts';
import { timeAt } from '../server/time.ts';
import { NONCE_SPENT } from './checkout.ts';
import { setOrderStatus } from './orderProgress.ts';
import type { PersonCall } from './personRoute.ts';

/** Charged anew without any doing of the person. */
const CHARGED_AT_ONCE = ['GATEWAY', 'GOOGLE_PAY_CARTEIRAS_DIGITAIS', 'NUPAY'];

type Replacement = ConfirmSuggestionsPayload['replacedProducts'][string][number];

/** The chosen proposal as a line; nothing when the place never proposed it, or not that much of it. */
function replacementLine(
  db: Database,
  { productsSuggested }: ProductSuggestion,
  { _id, quantidade }: Replacement,
): OrderProductLine | undefined {
  const proposal = productsSuggested.find((one) => one._id === _id);
  if (!proposal || !(quantidade > 0) || quantidade > (proposal.qtdEstoque ?? Number.POSITIVE_INFINITY))
    return undefined;
  const { nome, imagem, preco, isPesavel } = proposal;
  return {
    _id: db.nextId('e2'),
    produtoId: _id,
    nome,
    imagem,
    isPesavel,
    quantidade,
    precoUnitario: preco,
    precoTotal: roundToCents(preco * quantidade),
    variacoes: [],
  };
}

/** The order with what was chosen instead of its missing products; the rest of them is cancelled. */
function applyChoices(db: Database, order: StoredOrder, added: OrderProductLine[], canceled: OrderProductLine[]): void {
  const extra = added.reduce((sum, { precoTotal }) => sum + precoTotal, 0);
  const delivery = order.entrega.preco ?? 0;
  const before = order.priceBeforeSeparation ?? order.precoTotal;
  order.produtos = [...order.produtos, ...added];
  order.productsCanceled = [...(order.productsCanceled ?? []), ...canceled];
  order.hasProductCanceled = order.productsCanceled.length > 0;
  order.precoProdutos = roundToCents(order.precoProdutos + extra);
  const fee = order.isTaxService ? serviceFee(order.taxServiceInfo, order.precoProdutos + delivery) : 0;
  order.precoTotal = roundToCents(order.precoProdutos + delivery + fee);
  order.isSuggestionAvailableToUser = false;
  order.orderNeedsChanges = false;
  order.updatedAt = timeAt(Date.now());
  if (order.produtos.length === 0) {
    setOrderStatus(db, order, 'CANCELADO', 'Todos os itens do pedido estão em falta');
    if (order.isOnlinePayment) order.refundValue = before;
    return;
  }
  if (order.isOnlinePayment) settleDifference(db, order, roundToCents(order.precoTotal - before));
}

function settleDifference(db: Database, order: StoredOrder, difference: Reais): void {
  if (difference < 0) order.refundValue = -difference;
  if (difference > 0 && !CHARGED_AT_ONCE.includes(order.formaPagamento)) {
    order.awaitingPaymentPrice = difference;
    setOrderStatus(db, order, 'ALTERACAO_PENDENTE_PAGAMENTO');
  }
}

const isOver = ({ suggestionExpiresAt }: StoredOrder): boolean =>
  suggestionExpiresAt !== undefined && Date.parse(suggestionExpiresAt) <= Date.now();

/** Once the time to choose is over, what is missing is taken off the order. */
export function closeExpiredSuggestions(db: Database, order: StoredOrder): void {
  if (!order.isSuggestionAvailableToUser || !isOver(order)) return;
  const missing = (order.productsSuggestions ?? []).map(({ product }) => product);
  applyChoices(db, order, [], missing);
}

export function confirmReplacements({ body, origin, params, user }: PersonCall, db: Database): Reply {
  const order = db.orders.get(params.orderId ?? '');
  if (order?.usuarioId !== user._id) return refuse('Pedido não encontrado');
  closeExpiredSuggestions(db, order);
  if (!order.isSuggestionAvailableToUser) return refuse('O tempo para alterações do seu pedido acabou');

  const { replacedProducts = {}, payment } = body as ConfirmSuggestionsPayload;
  if (payment?.nonce && !db.spendNonce(payment.nonce)) return refuse(NONCE_SPENT);
  const added: OrderProductLine[] = [];
  const canceled: OrderProductLine[] = [];
  for (const suggestion of order.productsSuggestions ?? []) {
    const chosen = replacedProducts[suggestion.product._id] ?? [];
    if (!chosen.length) canceled.push(suggestion.product);
    for (const replacement of chosen) {
      const line = replacementLine(db, suggestion, replacement);
      if (!line) return refuse('Um dos itens escolhidos não está mais disponível');
      added.push(line);
    }
  }
  const { confirmationMessage: message } = order.serverOnly;
  if (message) return json({ r: true, message, data: { data: orderRecord(db, order, origin) } });

  applyChoices(db, order, added, canceled);
  order.hasUserConfirmedSuggestion = true;
  if (payment?.changeValue !== undefined) order.valorParaTroco = payment.changeValue;
  const reply: { data: Pedido } = { data: orderRecord(db, order, origin) };
  return ok(reply);
}
