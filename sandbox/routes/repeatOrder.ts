/*
 * Puts the products of an earlier order back into the person's cart. Each line is rebuilt with the
 * prices paid then, limited products are set aside, and the others are compared with the present
 * data before they are cut to the stock. The order of these steps matters: the comparison must see
 * the quantities that were ordered, and the cart is left alone until at least one line is known to
 * be available.
 */
import type { CartProduct, RepeatOrderResult } from '../../src/records/cart';
import { differencesOf, hasDifferences } from '../data/cartDiff.ts';
import { type ChosenOptions, productLine } from '../data/cartLines.ts';
import { cartOf, type StoredCart, type StoredCartLine, showCart } from '../data/carts.ts';
import { stockOf } from '../data/products.ts';
import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { ok, type Reply, refuse } from '../server/router.ts';
import { timeAt } from '../server/time.ts';
import type { PersonCall } from './personRoute.ts';

/**
 * Maps each variation to the ids of its chosen options, the form that cart lines keep.
 */
const chosenIn = ({ variacoes }: CartProduct): ChosenOptions =>
  Object.fromEntries(
    variacoes.map(({ produtoVariacaoId, opcoes }) => [produtoVariacaoId, opcoes.map((one) => one.produtoOpcaoId)]),
  );

/** An ordered line as a new one, with the prices that were paid then. */
function lineAgain(db: Database, ordered: CartProduct): StoredCartLine {
  const line = {
    _id: db.nextId('c3'),
    produtoId: ordered.produtoId,
    quantidade: ordered.quantidade,
    observacao: ordered.observacao ?? '',
    chosen: chosenIn(ordered),
  };
  const product = db.products.get(ordered.produtoId);
  const options = ordered.variacoes.flatMap(({ opcoes }) => opcoes.map((one) => [one.produtoOpcaoId, one.preco]));
  // The order holds the price per unit, so the product's own price is worked back from today's. If
  // a unit costs 15 now and 12 was paid, the change is 3, and a product price of 10 today becomes
  // a seen price of 7. For a product that is gone, just the option prices are kept.
  const change = product ? productLine(product, line).precoUnitario - ordered.precoUnitario : 0;
  const paid = product && [[product._id, roundToCents(product.preco - change)]];
  return { ...line, seenPrices: Object.fromEntries([...options, ...(paid ?? [])]) };
}

/**
 * Comparing as JSON makes order count: the same options listed in another order are a different
 * choice.
 */
const isSame = (one: StoredCartLine, other: StoredCartLine): boolean =>
  one.produtoId === other.produtoId && JSON.stringify(one.chosen) === JSON.stringify(other.chosen);

/**
 * A new cart starts with an empty `updatedAt`, which the caller has to fill in.
 */
function cartFor(db: Database, user: StoredUser, placeId: string): StoredCart {
  const known = cartOf(db, user._id, placeId);
  if (known) return known;
  const _id = db.nextId('c2');
  return db.carts.set(_id, { _id, usuarioId: user._id, placeId, lines: [], updatedAt: '' });
}

/** Puts an order's products into the cart of its place, beside what is there, and tells what is no longer the same. */
export function repeatOrder({ body, user }: PersonCall, db: Database): Reply {
  const order = db.orders.get(String(body?.pedidoId ?? ''));
  // The place is looked up just for the person's own order, so somebody else's order gets the same
  // refusal as an unknown one.
  const place = order?.usuarioId === user._id ? db.places.get(order.placeId) : undefined;
  if (!order || !place) return refuse('Pedido não encontrado');

  const isLimited = ({ produtoId }: StoredCartLine) => db.products.get(produtoId)?.serverOnly.isLimited === true;
  const all = order.produtos.map((ordered) => lineAgain(db, ordered));
  const limited = all.filter(isLimited);
  const lines = all.filter((line) => !isLimited(line));
  const differences = differencesOf(db, lines);
  const available = lines.flatMap((line) => {
    const product = db.products.get(line.produtoId);
    // With 5 ordered and 3 in stock, 3 are taken. A result of 0 drops the line.
    const quantidade = product?.status === 'ATIVO' ? Math.min(line.quantidade, stockOf(product)) : 0;
    return quantidade > 0 ? [{ ...line, quantidade }] : [];
  });
  // Refusing before `cartFor` avoids leaving a new empty cart behind.
  if (!available.length) return refuse('Nenhum produto desse pedido está disponível no momento');

  const cart = cartFor(db, user, place._id);
  // A line that the cart already has is skipped, so its quantity does not grow and its seen prices
  // stay.
  cart.lines.push(...available.filter((line) => !cart.lines.some((one) => isSame(one, line))));
  cart.updatedAt = timeAt(Date.now());
  const names = limited.flatMap(({ produtoId }) => db.products.get(produtoId)?.nome ?? []).join(', ');
  // The optional fields are left out when there is nothing to tell. The cart inside `diffs`
  // already includes the lines added above.
  const result: RepeatOrderResult = {
    hasLimitedPromotionalProductRemoved: limited.length > 0,
    ...(names && { promotionalProductsRemoved: `Promoção com unidades limitadas, fora deste pedido: ${names}` }),
    ...(hasDifferences(differences) && { diffs: { ...differences, cart: showCart(db, user, place, cart) } }),
  };
  return ok(result);
}
