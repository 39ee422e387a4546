import type { Cart, CartProduct, ShoppingCartSummary } from '../../src/records/cart';
import type { DateTime, Id, Reais } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { type ChosenOptions, productLine } from './cartLines.ts';
import { cartAddresses } from './delivery.ts';
import { fidelityCardInProgress } from './fidelityCards.ts';
import { paymentMethodsOf } from './paymentMethods.ts';
import { placeRecord } from './placeRecord.ts';
import { suggestionsFor } from './products.ts';
import type { StoredPlace } from './town.ts';
import type { StoredUser } from './users.ts';

export type StoredCartLine = {
  _id: Id;
  produtoId: Id;
  quantidade: number;
  observacao: string;
  chosen: ChosenOptions;
  /** Prices as the person last saw them, by product and option: a later change is a difference to tell. */
  seenPrices: Record<Id, Reais>;
};

/** Names and prices are the products' own: `showCart` works out what the app reads. */
export type StoredCart = {
  _id: Id;
  usuarioId: Id;
  placeId: Id;
  /** The delivery address chosen for it. */
  addressId?: Id;
  lines: StoredCartLine[];
  updatedAt: DateTime;
};

export const cartOf = (db: Database, usuarioId: Id, placeId: Id): StoredCart | undefined =>
  db.carts.find((cart) => cart.usuarioId === usuarioId && cart.placeId === placeId);

/** The lines as they are now; a product that no longer exists has none. */
export const linesOf = (db: Database, cart: StoredCart | undefined): CartProduct[] =>
  (cart?.lines ?? []).flatMap((line) => {
    const product = db.products.get(line.produtoId);
    return product ? [productLine(product, line)] : [];
  });

const sumOf = (prices: Reais[]): Reais => roundToCents(prices.reduce((sum, one) => sum + one, 0));

export const productsTotal = (lines: CartProduct[]): Reais => sumOf(lines.map(({ precoTotal }) => precoTotal));

/** What is weighed counts as one, whatever it weighs. */
const itemCount = (lines: CartProduct[]): number =>
  lines.reduce((sum, { quantidade, isPesavel }) => sum + (isPesavel ? 1 : quantidade), 0);

const savedOn = ({ precoAntigo = 0, precoUnitario, quantidade }: CartProduct): Reais =>
  Math.max(0, (precoAntigo - precoUnitario) * quantidade);

/** What an order of these lines gives back, where the place and the person take part. */
export function earnedCashback(place: StoredPlace, user: StoredUser, lines: CartProduct[]): Reais {
  if (!place.cashbackAtivo || !user.cashbackAtivo) return 0;
  return sumOf(
    lines.map(({ cashback, precoTotal }) => (cashback?.active ? precoTotal * (cashback.percentage / 100) : 0)),
  );
}

function fidelityProgress(db: Database, place: StoredPlace, user: StoredUser): Cart['userFidelityCard'] {
  const card = fidelityCardInProgress(db, user._id, place._id);
  if (card) return { qtOrdersToReward: card.qtOrdersToReward, ordersIds: card.ordersIds };
  return place.fidelityCard && { qtOrdersToReward: place.fidelityCard.qtOrdersToReward, ordersIds: [] };
}

/** Orders of this value bring a number in the lottery. */
const LOTTERY_TICKET = 80;

/** A person's cart at a place as the app shows it from now on; without a stored cart, the empty one. */
export function showCart(
  db: Database,
  user: StoredUser,
  place: StoredPlace,
  cart = cartOf(db, user._id, place._id),
): Cart {
  for (const line of cart?.lines ?? []) line.seenPrices = currentPrices(db, line);
  const produtos = linesOf(db, cart);
  const precoTotal = productsTotal(produtos);
  const totalDiscount = sumOf(produtos.map(savedOn));
  const totalValueCashback = earnedCashback(place, user, produtos);
  const userFidelityCard = fidelityProgress(db, place, user);
  const address = cart?.addressId ? db.addresses.get(cart.addressId) : undefined;
  return {
    ...(cart && { _id: cart._id }),
    place: placeRecord(db, place, { user, destination: address }),
    addresses: cartAddresses(db, user, place, produtos),
    produtos,
    quantidadeProdutos: itemCount(produtos),
    precoTotal,
    ...(totalDiscount > 0 && { totalDiscount, precoTotalAntigo: roundToCents(precoTotal + totalDiscount) }),
    suggestedProducts: suggestionsFor(
      db,
      produtos.flatMap(({ produtoId }) => db.products.get(produtoId) ?? []),
    ),
    ...(totalValueCashback > 0 && { totalValueCashback }),
    isPlaceAllowedToCashbackUsage: place.cashbackAtivo,
    hasPlaceDigitalWallet: paymentMethodsOf(place).some(({ sigla }) => sigla.includes('CARTEIRAS_DIGITAIS')),
    hasProductWithFreeDelivery: produtos.some(({ hasFreeDelivery }) => hasFreeDelivery),
    ...(userFidelityCard && { userFidelityCard }),
    isTaxService: place.taxServiceConfig !== undefined,
    ...(place.taxServiceConfig && { taxServiceInfo: place.taxServiceConfig }),
    ...(user.hints.lottery?.isAvailable && { lotteryTicketMinValue: LOTTERY_TICKET }),
  };
}

/** The prices of a line's product and of its chosen options. */
function currentPrices(db: Database, { produtoId, chosen }: StoredCartLine): Record<Id, Reais> {
  const product = db.products.get(produtoId);
  if (!product) return {};
  const ids = Object.values(chosen).flat();
  const options = product.variacoes.flatMap(({ opcoes }) => opcoes).filter(({ _id }) => ids.includes(_id));
  return Object.fromEntries([[produtoId, product.preco], ...options.map(({ _id, preco }) => [_id, preco] as const)]);
}

export function cartSummary(db: Database, user: StoredUser, cart: StoredCart): ShoppingCartSummary | null {
  const place = db.places.get(cart.placeId);
  const lines = linesOf(db, cart);
  if (!place || !lines.length) return null;
  return {
    _id: cart._id,
    place: placeRecord(db, place, { user }),
    quantidadeProdutos: itemCount(lines),
    precoTotal: productsTotal(lines),
  };
}
