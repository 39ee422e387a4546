import type { Reais } from '../../src/records/common';
import type { ConfirmSuggestionsPayload, OrderProductLine, Pedido, ProductSuggestion } from '../../src/records/order';
import { serviceFee } from '../data/delivery.ts';
import { orderRecord, type StoredOrder } from '../data/orders.ts';
import { productsOf, stockOf } from '../data/products.ts';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { json, ok, type Reply, refuse } from '../server/router.ts';
import { MINUTE, timeAt } from '../server/time.ts';
import { NONCE_SPENT } from './checkout.ts';
import { keepMoving, setOrderStatus } from './orderProgress.ts';
import type { PersonCall } from './personRoute.ts';

/** Ways to pay that are charged anew without the person doing anything. */
const CHARGED_AT_ONCE = ['GATEWAY', 'GOOGLE_PAY_CARTEIRAS_DIGITAIS', 'NUPAY'];

type Replacement = ConfirmSuggestionsPayload['replacedProducts'][string][number];

/** The chosen proposal as a line; nothing when the place never proposed it, or not that much of it. */
function replacementLine(
  db: Database,
  { productsSuggested }: ProductSuggestion,
  { _id, quantidade }: Replacement,
): OrderProductLine | undefined {
  const proposal = productsSuggested.find((one) => one._id === _id);
  if (!proposal || !(quantidade > 0)) return undefined;
  const { nome, imagem, preco, isPesavel, qtdEstoque } = proposal;
  if (quantidade > stockOf({ controlaEstoque: true, qtdEstoque })) return undefined;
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

/** What the order costs with these products: the delivery and the fee on both come on top. */
function reprice(order: StoredOrder, precoProdutos: Reais): void {
  const delivery = order.entrega.preco ?? 0;
  const fee = order.isTaxService ? serviceFee(order.taxServiceInfo, precoProdutos + delivery) : 0;
  order.precoProdutos = roundToCents(precoProdutos);
  order.precoTotal = roundToCents(precoProdutos + delivery + fee);
}

/** What the person pays of an order of that price. A benefit that exceeds it is not paid out. */
function amountToPay({ cashbackPedido, cupomPedido }: StoredOrder, price: Reais): Reais {
  const benefit = cashbackPedido?.totalValueCashbackUsed || cupomPedido?.valueOfDiscountCoupon || 0;
  return Math.max(0, price - benefit);
}

/** The order with what was chosen instead of its missing products; the rest of them is cancelled. */
function applyChoices(db: Database, order: StoredOrder, added: OrderProductLine[], canceled: OrderProductLine[]): void {
  const extra = added.reduce((sum, { precoTotal }) => sum + precoTotal, 0);
  const paid = amountToPay(order, order.priceBeforeSeparation ?? order.precoTotal);
  order.produtos = [...order.produtos, ...added];
  order.productsCanceled = [...(order.productsCanceled ?? []), ...canceled];
  order.hasProductCanceled = order.productsCanceled.length > 0;
  reprice(order, order.precoProdutos + extra);
  order.isSuggestionAvailableToUser = false;
  order.orderNeedsChanges = false;
  order.updatedAt = timeAt(Date.now());
  if (order.produtos.length === 0) {
    setOrderStatus(db, order, 'CANCELADO', 'Todos os itens do pedido estão em falta');
    if (order.isOnlinePayment) order.refundValue = roundToCents(paid);
    return;
  }
  if (order.isOnlinePayment) settleDifference(db, order, roundToCents(amountToPay(order, order.precoTotal) - paid));
  void keepMoving(db, order);
}

function settleDifference(db: Database, order: StoredOrder, difference: Reais): void {
  if (difference < 0) order.refundValue = -difference;
  if (difference > 0 && !CHARGED_AT_ONCE.includes(order.formaPagamento)) {
    order.awaitingPaymentPrice = difference;
    setOrderStatus(db, order, 'ALTERACAO_PENDENTE_PAGAMENTO');
  }
}

const TIME_TO_CHOOSE = 10 * MINUTE;
const PROPOSALS = 3;

/** The place finds the last product of an order missing and proposes others of about its price. It can happen again. */
export function runShort(db: Database, order: StoredOrder): boolean {
  // Proposals that still wait for an answer stay as they are.
  if (order.isSuggestionAvailableToUser && !isOver(order)) return true;
  const missing = order.produtos.at(-1);
  if (!missing) return false;
  const price = missing.precoTotal / missing.quantidade;
  const productsSuggested = productsOf(db, order.placeId)
    .filter(({ _id, status, serverOnly, variacoes }) => {
      const isForSale = status === 'ATIVO' && !serverOnly.isLimited && !variacoes.length;
      return isForSale && _id !== missing.produtoId;
    })
    .sort((one, other) => Math.abs(one.preco - price) - Math.abs(other.preco - price))
    .slice(0, PROPOSALS)
    .map(({ _id, nome, imagem, preco, isPesavel, multipleForSaleInGram }) => ({
      _id,
      nome,
      imagem,
      preco,
      isPesavel,
      multipleForSaleInGram,
    }));
  const priceBeforeSeparation = order.precoTotal;
  if (order.status !== 'EM_SEPARACAO') setOrderStatus(db, order, 'EM_SEPARACAO');
  order.produtos = order.produtos.slice(0, -1);
  reprice(order, order.precoProdutos - missing.precoTotal);
  Object.assign(order, {
    priceBeforeSeparation,
    paymentDiff: { priceBeforeSeparation },
    productsSuggestions: [{ product: { ...missing, isDisponivel: false }, productsSuggested }],
    isSuggestionAvailableToUser: true,
    hasUserConfirmedSuggestion: false,
    suggestedAt: timeAt(Date.now()),
    suggestionExpiresAt: timeAt(Date.now(), TIME_TO_CHOOSE),
    // A changed `updatedAt` stops `keepMoving`: the order waits for the person's answer. A millisecond is added, since
    // the order may have changed within this one already.
    updatedAt: timeAt(Date.now(), 1),
  });
  return true;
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
