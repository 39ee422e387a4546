import { toCents } from '@/helpers';
import type { Cart, CartDiff, CartProduct, CashbackBalance, Coupon } from '@/records';
import type { CartOrder } from '../order';
import { billOf } from '../totals';

/** What the person has confirmed of a line. Whether it has sold out since is not compared: the server says so. */
const confirmedOf = ({ _id, quantidade, precoUnitario, variacoes, observacao }: CartProduct): string =>
  JSON.stringify([
    _id,
    quantidade,
    toCents(precoUnitario),
    (variacoes ?? []).flatMap(({ opcoes }) => opcoes.map(({ produtoOpcaoId }) => produtoOpcaoId)).sort(),
    observacao || '',
  ]);

const linesOf = ({ produtos }: Cart): string => produtos.map(confirmedOf).sort().join();

const totalInCents = (order: CartOrder): number => toCents(billOf(order).total ?? 0);

function newPrices({ produtos }: Cart, now: Cart): CartDiff['preco'] {
  return produtos.flatMap(({ _id, nome, imagem, precoUnitario }) => {
    const preco = now.produtos.find((line) => line._id === _id)?.precoUnitario;
    if (preco === undefined || toCents(preco) === toCents(precoUnitario)) return [];
    return [{ antes: { _id, nome, imagem, preco: precoUnitario }, depois: { preco } }];
  });
}

/** What another phone may have used up meanwhile. */
type BenefitsNow = { coupon?: Coupon; balance?: CashbackBalance };

/** What is different about a cart since the person confirmed it; nothing when it would be ordered as they saw it. */
export function changesSince(
  order: CartOrder,
  now: Cart,
  { coupon, balance }: BenefitsNow = { coupon: order.coupon, balance: order.cashback.balance },
): Partial<CartDiff> | undefined {
  // Every cart lists the person's addresses with the fees of its own.
  const address = now.addresses ? now.addresses.find(({ _id }) => _id === order.address?._id) : order.address;
  const cart = { ...now, _id: order.cart._id };
  const cashback = { ...order.cashback, balance };
  const isAsConfirmed =
    linesOf(now) === linesOf(order.cart) &&
    totalInCents({ ...order, cart, address, coupon, cashback }) === totalInCents(order);
  return isAsConfirmed ? undefined : { preco: newPrices(order.cart, now), cart: now };
}
