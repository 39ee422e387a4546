/*
 * Serves the shopping carts: reading, filling, changing, deleting and listing them, and choosing
 * the delivery address. Each route runs through `personRoute`, which hands it the person and the
 * database. Changes to lines follow one path: find the cart, check options and quantity against
 * the stored product, change the stored cart in place, then answer with the whole cart through
 * `cartReply`. A check returns a message for the person, or undefined when all is well, and
 * nothing is written until the checks have passed.
 */
import type {
  AddProductPayload,
  AlterQuantityPayload,
  Cart,
  EditProductPayload,
  LatestShoppingCarts,
} from '../../src/records/cart';
import type { Id } from '../../src/records/common';
import type { Variation } from '../../src/records/product';
import type { ChosenOptions } from '../data/cartLines.ts';
import { cartOf, cartSummary, type StoredCart, type StoredCartLine, showCart } from '../data/carts.ts';
import { cartAddresses } from '../data/delivery.ts';
import { type StoredProduct, stockOf } from '../data/products.ts';
import type { StoredPlace } from '../data/town.ts';
import type { StoredUser } from '../data/users.ts';
import type { Database } from '../server/database.ts';
import { json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { timeAt } from '../server/time.ts';
import { finalizeCart } from './checkout.ts';
import { personRoute } from './personRoute.ts';
import { repeatOrder } from './repeatOrder.ts';

const LOST_CART = 'Seu carrinho mudou. Abra o carrinho novamente.';

/**
 * Gives undefined alike for a missing id, an unknown cart and a cart of somebody else, so callers
 * need only one refusal for all three.
 */
const ownCart = (db: Database, user: StoredUser, cartId: unknown): StoredCart | undefined => {
  const cart = db.carts.get(String(cartId ?? ''));
  return cart?.usuarioId === user._id ? cart : undefined;
};

const touch = (cart: StoredCart): void => {
  cart.updatedAt = timeAt(Date.now());
};

/**
 * Last step of a change to lines. The new time moves the cart to the front of the latest carts,
 * and a cart just created gets its first real `updatedAt` here.
 */
const cartReply = (db: Database, user: StoredUser, cart: StoredCart): Reply => {
  touch(cart);
  const body: Cart = showCart(db, user, db.places.get(cart.placeId) as StoredPlace, cart);
  return ok(body);
};

/**
 * Keeps only ids: a variation `v` with options `a` and `b` becomes `{ v: ['a', 'b'] }`. Names and
 * prices sent by the app are dropped, and a missing list gives an empty object.
 */
const chosenFrom = (variacoes: Variation[] = []): ChosenOptions =>
  Object.fromEntries(variacoes.map(({ _id, opcoes = [] }) => [_id, opcoes.map((option) => option._id)]));

/** Why these options can't be ordered; nothing when they can. */
function wrongChoice(product: StoredProduct, chosen: ChosenOptions): string | undefined {
  // Walks the product's own variations, not the chosen ones, so a required variation that was
  // never sent is noticed. Ids the product doesn't know are not counted, and an option sent twice
  // counts once.
  for (const { _id, nome, escolhaMin, escolhaMax, opcoes } of product.variacoes) {
    const options = opcoes.filter((option) => chosen[_id]?.includes(option._id));
    if (options.length < escolhaMin) return `Falta escolher: ${nome}`;
    // An `escolhaMax` of -1 means no upper limit.
    if (escolhaMax !== -1 && options.length > escolhaMax) return `Opções demais em: ${nome}`;
    const lacking = options.find(({ status }) => status !== 'ATIVO');
    if (lacking) return `${lacking.nome} está em falta`;
  }
  return undefined;
}

/** Why this much can't be ordered; `others` is what other lines of the cart hold of the same product. */
function wrongQuantity(product: StoredProduct, quantidade: number, others: number): string | undefined {
  // Negated rather than written as `<= 0`, so that undefined and NaN are refused as well.
  if (!(quantidade > 0)) return 'Escolha a quantidade';
  if (!product.isPesavel && !Number.isInteger(quantidade)) return 'Escolha uma quantidade inteira';
  const stock = stockOf(product);
  // With 3 in stock and 2 held by other lines, asking for 2 more makes 4 and is refused.
  return quantidade + others > stock ? `${product.nome}: só temos ${stock} em estoque` : undefined;
}

/**
 * When a line is being changed it is passed as `line` and left out of the sum, since its old
 * quantity is about to be replaced. Without a cart the sum is 0.
 */
const heldElsewhere = (cart: StoredCart | undefined, produtoId: Id, line?: StoredCartLine): number =>
  (cart?.lines ?? [])
    .filter((one) => one.produtoId === produtoId && one !== line)
    .reduce((sum, one) => sum + one.quantidade, 0);

const addProduct = personRoute('POST', '/carrinhos/addProduto', ({ body, user }, db) => {
  const { carrinhoId, produtoId, variacoes, quantidade, observacao } = body as AddProductPayload;
  const product = db.products.get(produtoId);
  if (product?.status !== 'ATIVO') return refuse('Esse produto não está mais disponível');
  const known = cartOf(db, user._id, product.placeId);
  // Another place's cart takes no products of this one.
  if (carrinhoId && carrinhoId !== known?._id) return refuse(LOST_CART);
  const chosen = chosenFrom(variacoes);
  const error = wrongChoice(product, chosen) ?? wrongQuantity(product, quantidade, heldElsewhere(known, product._id));
  if (error) return refuse(error);
  // The cart is created only now, after the checks, so a refused product leaves no empty cart
  // behind.
  const cartId = known?._id ?? db.nextId('c2');
  const cart =
    known ??
    db.carts.set(cartId, { _id: cartId, usuarioId: user._id, placeId: product.placeId, lines: [], updatedAt: '' });
  // Adding the same product again makes another line instead of raising the first, which is why
  // stock is compared with the sum over lines.
  cart.lines.push({
    _id: db.nextId('c3'),
    produtoId,
    quantidade,
    observacao: observacao ?? '',
    chosen,
    seenPrices: {},
  });
  return cartReply(db, user, cart);
});

/** Zero takes the line out; without a change of options the line keeps its own. */
function changeLine(
  db: Database,
  user: StoredUser,
  {
    carrinhoId,
    produtoCarrinhoId,
    quantidade,
    variacoes,
    observacao,
  }: AlterQuantityPayload & Partial<EditProductPayload>,
): Reply {
  const cart = ownCart(db, user, carrinhoId);
  const line = cart?.lines.find(({ _id }) => _id === produtoCarrinhoId);
  if (!cart || !line) return refuse(LOST_CART);
  // Comes before the product lookup, so a line can still be taken out when its product no longer
  // exists.
  if (quantidade === 0) {
    cart.lines = cart.lines.filter((one) => one !== line);
    return cartReply(db, user, cart);
  }
  const product = db.products.get(line.produtoId);
  if (!product) return refuse('Esse produto não está mais disponível');
  // An empty list counts as no change, just like a missing one: the stored options stay and are
  // not checked again.
  const chosen = variacoes?.length ? chosenFrom(variacoes) : line.chosen;
  // The person may always take less of something that has run short.
  const isLess = quantidade > 0 && quantidade < line.quantidade;
  // With 5 in the line and a stock of 1, going down to 3 passes, while 6 is refused.
  const error =
    (variacoes?.length ? wrongChoice(product, chosen) : undefined) ??
    (isLess ? undefined : wrongQuantity(product, quantidade, heldElsewhere(cart, product._id, line)));
  if (error) return refuse(error);
  // Changes the line in place, so it keeps its id, its position and its `seenPrices`. An empty
  // `observacao` clears the note; a missing one leaves it alone.
  Object.assign(line, { quantidade, chosen, ...(observacao !== undefined && { observacao }) });
  return cartReply(db, user, cart);
}

export const cartRoutes: Route[] = [
  personRoute('GET', '/carrinhos/place/:placeId/usuario/:userId', ({ params, user }, db) => {
    const place = db.places.get(params.placeId ?? '');
    if (!place) return json({ errors: ['Estabelecimento não encontrado'] });
    const body: Cart = showCart(db, user, place);
    return json(body);
  }),
  addProduct,
  personRoute('POST', '/carrinhos/editar-pedido', ({ body, user }, db) => changeLine(db, user, body)),
  personRoute('POST', '/carrinhos/alterQuantidade', ({ body, user }, db) => changeLine(db, user, body)),
  personRoute('DELETE', '/carrinhos/:cartId', ({ params, user }, db) => {
    const cart = ownCart(db, user, params.cartId);
    // A cart that is already gone also gets a yes, so the request can be repeated.
    if (cart) db.carts.delete(cart._id);
    return ok();
  }),
  personRoute('PUT', '/carrinhos/:cartId', ({ params, body, user }, db) => {
    // A missing cart leaves `place` and `address` undefined too, so one test below covers each
    // case.
    const cart = ownCart(db, user, params.cartId);
    const place = cart && db.places.get(cart.placeId);
    const address =
      place &&
      cartAddresses(db, user, place, []).find(({ _id, isDisponivel }) => _id === body?.addressId && isDisponivel);
    // Refused by the status too: an app that does not read the body would take the reply for a yes.
    if (!cart || !address)
      return { status: 422, body: { r: false, errors: ['Não é possível entregar nesse endereço'] } };
    // No `touch` here: choosing an address doesn't move the cart up among the latest.
    cart.addressId = address._id;
    return ok();
  }),
  personRoute('GET', '/carrinhos/latest-shopping-carts', ({ query, user }, db) => {
    // Without a known address there is no city to compare with, and carts of all cities are
    // listed.
    const cityId = db.addresses.get(query.deliveryAddressId ?? '')?.municipioId;
    const shoppingCarts = db.carts
      .where(
        ({ usuarioId, placeId }) =>
          usuarioId === user._id && (!cityId || db.places.get(placeId)?.municipioId === cityId),
      )
      .sort((one, other) => other.updatedAt.localeCompare(one.updatedAt))
      .flatMap((cart) => cartSummary(db, user, cart) ?? []);
    // Counted over the summaries, so a cart for which `cartSummary` gives nothing adds nothing to
    // the total.
    const body: LatestShoppingCarts = {
      shoppingCarts,
      productTotalCount: shoppingCarts.reduce((sum, { quantidadeProdutos }) => sum + quantidadeProdutos, 0),
    };
    return ok(body);
  }),
  personRoute('POST', '/carrinhos/repetir-pedido', repeatOrder),
  personRoute('POST', '/carrinhos/finalizar-v2', finalizeCart),
];
