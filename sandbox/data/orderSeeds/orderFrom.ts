import type { Reais } from '../../../src/records/common';
import type { OrderProductLine } from '../../../src/records/order';
import type { Database } from '../../server/database.ts';
import { idOf } from '../../server/ids.ts';
import { roundToCents } from '../../server/money.ts';
import { timeAt } from '../../server/time.ts';
import { type ChosenOptions, productLine } from '../cartLines.ts';
import { productsTotal } from '../carts.ts';
import { deliveryOf, serviceFee } from '../delivery.ts';
import { addressOnOrder } from '../newOrder.ts';
import type { StoredOrder } from '../orders.ts';
import { productsOf, type StoredProduct } from '../products.ts';
import type { StoredPlace } from '../town.ts';
import { addressesOf, addressRecord } from '../users.ts';

/** Name and quantity; without a quantity, one. */
export type Item = string | [nome: string, quantidade: number];

export type OrderSeed = Partial<
  Omit<StoredOrder, '_id' | 'codigo' | 'status' | 'usuarioId' | 'placeId' | 'createdAt'>
> & {
  codigo: string;
  status: StoredOrder['status'];
  /** Milliseconds before the reset. */
  ago: number;
  /** The numbers of a seeded person and of a seeded place. */
  person?: number;
  place?: number;
  items?: Item[];
  isPickUp?: boolean;
  /** If missing, the order has the price for the person's first address. */
  deliveryPrice?: Reais;
};

/** The first options of whatever must be chosen. */
const firstOptions = ({ variacoes }: StoredProduct): ChosenOptions =>
  Object.fromEntries(
    variacoes
      .filter(({ escolhaMin }) => escolhaMin > 0)
      .map(({ _id, escolhaMin, opcoes }) => [_id, opcoes.slice(0, escolhaMin).map((option) => option._id)]),
  );

/** Lines of products that the place sells; `first` numbers them. */
export function orderLines(db: Database, place: StoredPlace, items: Item[], first: number): OrderProductLine[] {
  const menu = productsOf(db, place._id);
  return items.map((item, at) => {
    const [nome, quantidade] = typeof item === 'string' ? [item, 1] : item;
    const product = menu.find((one) => one.nome === nome);
    if (!product) throw new Error(`${place.nomeExibicao} does not sell "${nome}"`);
    return productLine(product, { _id: idOf('e2', first + at), quantidade, chosen: firstOptions(product) });
  });
}

/** Without a list of items: something filling and something to go with it, never the same twice in a row. */
function usualItems(db: Database, place: StoredPlace, number: number): Item[] {
  const menu = productsOf(db, place._id).filter(
    ({ status, serverOnly }) => status === 'ATIVO' && !serverOnly.isLimited,
  );
  const meals = menu.filter(({ preco, isPesavel }) => preco >= 18 && preco < 60 && !isPesavel);
  const sides = menu.filter(({ preco }) => preco < 18);
  const pick = (from: StoredProduct[]) => from[(number * 13) % from.length]?.nome;
  const names = [pick(meals), pick(sides)].filter((name) => name !== undefined);
  return number % 3 === 0 ? names.slice(0, 1) : names;
}

/** An order as the place would have received it: lines, delivery, service fee and total add up. */
export function orderFrom(db: Database, number: number, seed: OrderSeed): StoredOrder | null {
  const { ago, person = 1, place: placeNumber = 1, items, isPickUp = false, deliveryPrice, ...members } = seed;
  const place = db.places.get(idOf('b1', placeNumber));
  const usuarioId = idOf('a1', person);
  const [address] = addressesOf(db, usuarioId);
  if (!place || !address) return null;
  const produtos = orderLines(db, place, items ?? usualItems(db, place, number), number * 100);
  const precoProdutos = productsTotal(produtos);
  const preco = isPickUp ? 0 : (deliveryPrice ?? deliveryOf(place, address, produtos).precoEntrega ?? 0);
  const coupon = members.cupomPedido?.valueOfDiscountCoupon ?? 0;
  const fee = serviceFee(place.taxServiceConfig, precoProdutos - coupon + preco);
  const precoTotal = roundToCents(precoProdutos + preco + fee);
  const createdAt = timeAt(db.seededAt, -ago);
  return {
    _id: idOf('e1', number),
    usuarioId,
    createdAt,
    updatedAt: createdAt,
    placeId: place._id,
    entrega: { isRetirada: isPickUp, preco, ...(!isPickUp && { endereco: addressOnOrder(addressRecord(address)) }) },
    usuarioRecebeu: false,
    precoProdutos,
    precoTotal,
    ...(coupon && { precoTotalCupomDescontado: roundToCents(precoTotal - coupon) }),
    isTaxService: place.taxServiceConfig !== undefined,
    ...(place.taxServiceConfig && { taxServiceInfo: place.taxServiceConfig }),
    formaPagamento: 'DINHEIRO',
    produtos,
    isToSeparator: place.isSeparatorActive,
    isProductReplacementFeatureFeedbackAvailable: false,
    serverOnly: {},
    ...members,
  };
}
