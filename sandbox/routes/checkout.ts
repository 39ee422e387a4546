/*
 * Turns a person's cart into an order, or answers with the reason why not. finalizeCart goes
 * through its checks in a fixed order and returns at the first that fails; the cart, the stock and
 * the benefits are touched only once newOrder has accepted everything. A remark with a known mark
 * leaves this path early and gets a prepared reply from TYPED.
 */
import type { Cart, CartDiff, FinalizeCartPayload, FinalizeResult } from '../../src/records/cart';
import { differencesOf, hasDifferences, sampleDifferences } from '../data/cartDiff.ts';
import { linesOf, type StoredCart, showCart } from '../data/carts.ts';
import { cartAddresses } from '../data/delivery.ts';
import { newOrder, OrderRefusal } from '../data/newOrder.ts';
import { settleBenefits } from '../data/orderBenefits.ts';
import { addOrder, type StoredOrder } from '../data/orders.ts';
import { stockOf } from '../data/products.ts';
import type { Database } from '../server/database.ts';
import { fail, ok, type Reply, refuse } from '../server/router.ts';
import { keepMoving } from './orderProgress.ts';
import type { PersonCall } from './personRoute.ts';

const PROMOTION_USED = 'ops, vi que você já participou dessa promoção, na próxima nos encontramos de novo, tá?! 😃💜';

export const NONCE_SPENT = 'Esta autorização de pagamento já foi usada';

/**
 * A refusal carries only texts, so the differences and the cart as it is now travel as JSON in the
 * second one, behind the mark DIFF.
 */
const tellDifferences = (differences: Omit<CartDiff, 'cart'>, cart: Cart): Reply =>
  refuse('DIFF', JSON.stringify({ ...differences, cart } satisfies CartDiff));

/** What a person can type as the order's remark, to see how each outcome looks. */
const TYPED: Record<string, (db: Database, cart: StoredCart, show: () => Cart) => Reply> = {
  diff: (db, cart, show) => tellDifferences(sampleDifferences(db, linesOf(db, cart)), show()),
  // Cut off on purpose in the middle of an array, so that parsing it fails.
  diffquebrado: () => refuse('DIFF', '{"estoque": ['),
  promo: () => refuse(PROMOTION_USED),
  recusa: () => refuse('Pagamento não autorizado', 'Tente outra forma de pagamento'),
  '500': () => fail(),
  cair: () => ({ drop: true }),
};

/**
 * Products without a limit are skipped. For the others the stock stops at zero: with 3 left and 5
 * ordered it becomes 0, not -2, and the product is marked as out of stock.
 */
function lowerStock(db: Database, order: StoredOrder): void {
  for (const { produtoId, quantidade } of order.produtos) {
    const product = db.products.get(produtoId);
    if (!product || stockOf(product) === Number.POSITIVE_INFINITY) continue;
    product.qtdEstoque = Math.max(0, stockOf(product) - quantidade);
    if (product.qtdEstoque === 0) product.status = 'EM_FALTA';
  }
}

export function finalizeCart({ body, user, origin }: PersonCall, db: Database): Reply {
  const payload = body as FinalizeCartPayload;
  const cart = db.carts.get(payload.carrinhoId);
  // Somebody else's cart is treated like one that does not exist, so both get the same answer.
  const place = cart?.usuarioId === user._id ? db.places.get(cart.placeId) : undefined;
  if (!cart?.lines.length || !place) return refuse('Seu carrinho está vazio');
  const show = () => showCart(db, user, place, cart);
  // Spent before the remark and all later checks, so a refused attempt uses the nonce up as well.
  // Only an empty cart is refused earlier.
  if (payload.nonce && !db.spendNonce(payload.nonce)) return refuse(NONCE_SPENT);

  const [, typed = ''] = /#(\w+)/.exec(payload.observacao ?? '') ?? [];
  // hasOwn keeps a remark such as "#toString" from finding an inherited member. An unknown word is
  // no mark, and the checkout goes on as usual.
  if (Object.hasOwn(TYPED, typed)) return (TYPED[typed] as (typeof TYPED)[string])(db, cart, show);

  const differences = differencesOf(db, cart.lines);
  if (hasDifferences(differences)) return tellDifferences(differences, show());
  // A closed place still takes orders if it accepts them while closed and both it and its delivery
  // are active. A scheduled delivery passes in any case.
  const takesOrders = place.isAberto || (place.aceitaPedidosFechado && place.isAtivo && place.isDeliveryAtivo);
  if (!takesOrders && !payload.scheduleDelivery) return refuse('O estabelecimento está fechado no momento');

  const lines = linesOf(db, cart);
  const { entrega } = payload;
  // The payload only says which address is meant; the record used is the one worked out here.
  // Without the check for undefined, an address without an _id would match a payload that names
  // none.
  const address = entrega.isRetirada
    ? undefined
    : cartAddresses(db, user, place, lines).find(({ _id }) => _id !== undefined && _id === entrega.endereco?._id);
  if (!entrega.isRetirada && !address?.isDisponivel) return refuse('Não é possível entregar nesse endereço');
  if (entrega.isRetirada && !place.aceitaRetiradaPedido) return refuse('O estabelecimento não aceita retirada');

  try {
    const order = addOrder(db, newOrder({ db, user, place, lines, address, payload, origin }));
    // Must stay behind newOrder, which can still refuse by throwing; the cart would otherwise be
    // lost without an order.
    db.carts.delete(cart._id);
    lowerStock(db, order);
    settleBenefits(db, order, payload.couponId);
    // Not awaited, because it sleeps between the steps of the order and the reply would wait for
    // the whole journey.
    void keepMoving(db, order);
    const result: FinalizeResult = {
      pedidoId: order._id,
      pedidoCodigo: order.codigo,
      codigo: order.codigo,
      wasTotallyPaidWithCashback: order.precoTotalCashbackDescontado === 0,
      ...(order.linkPagamento && { linkPagamento: order.linkPagamento }),
    };
    return ok(result);
  } catch (error) {
    // Only a refusal becomes an answer for the person; any other error is passed on.
    if (error instanceof OrderRefusal) return refuse(error.message);
    throw error;
  }
}
