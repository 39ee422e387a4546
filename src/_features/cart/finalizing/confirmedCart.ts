import { feeText } from '@/catalogue/feeText';
import { lineQuantity } from '@/catalogue/orderProducts/OrderProduct';
import { moneyLabel, toCents } from '@/helpers';
import type { Cart, CartChanges, CartDiff, CartProduct, CashbackBalance, Coupon } from '@/records';
import type { CartOrder } from '../order';
import { billOf, type OrderTerms } from '../totals';

/** What the person has chosen of a line. Whether it has sold out since is not compared: the server says so. */
const choiceOf = ({ quantidade, variacoes, observacao }: CartProduct): string =>
  JSON.stringify([
    quantidade,
    (variacoes ?? []).flatMap(({ opcoes }) => opcoes.map(({ produtoOpcaoId }) => produtoOpcaoId)).sort(),
    observacao || '',
  ]);

function newPrices({ produtos }: Cart, now: Cart): CartDiff['preco'] {
  return produtos.flatMap(({ _id, nome, imagem, precoUnitario }) => {
    const preco = now.produtos.find((line) => line._id === _id)?.precoUnitario;
    if (preco === undefined || toCents(preco) === toCents(precoUnitario)) return [];
    return [{ antes: { _id, nome, imagem, preco: precoUnitario }, depois: { preco } }];
  });
}

/** Another phone has changed them. */
function newChoices({ produtos }: Cart, now: Cart): NonNullable<CartChanges['produtos']> {
  const lines = new Map([...produtos, ...now.produtos].map((line) => [line._id, line]));
  return [...lines.values()].flatMap((line) => {
    const [before, after] = [produtos, now.produtos].map((some) => some.find(({ _id }) => _id === line._id));
    if (before && after && choiceOf(before) === choiceOf(after)) return [];
    const quantityIn = (some?: CartProduct) => lineQuantity({ ...line, quantidade: some?.quantidade ?? 0 });
    const { _id, nome, imagem } = line;
    return [{ _id, nome, imagem, antes: quantityIn(before), depois: quantityIn(after) }];
  });
}

/** Where products have changed as well, the service fee and the total follow from them. */
function newAmounts(order: CartOrder, now: OrderTerms, isOfProducts: boolean): NonNullable<CartChanges['valores']> {
  const [before, after] = [billOf(order), billOf(now)];
  const compare = (nome: string, antes = 0, depois = 0, text = moneyLabel(depois)) =>
    toCents(antes) === toCents(depois) ? [] : [{ nome, antes: moneyLabel(antes), depois: text }];
  return [
    // Without an address the fee is not known.
    ...compare(
      'taxa de entrega',
      before.deliveryPrice,
      after.deliveryPrice,
      now.address ? feeText(after.deliveryPrice) : '-',
    ),
    ...compare(`cupom ${order.coupon?.code}`, before.couponValue, after.couponValue),
    ...compare('cashback', before.cashbackValue, after.cashbackValue),
    ...(isOfProducts ? [] : compare('taxa de serviço', before.serviceFee, after.serviceFee)),
    ...(isOfProducts ? [] : compare('total', before.total, after.total)),
  ];
}

/** What another phone may have used up meanwhile. */
type BenefitsNow = { coupon?: Coupon; balance?: CashbackBalance };

/**
 * What is different about a cart since the person confirmed it; nothing when it would be ordered as they saw it. Of its
 * lists at least one has entries: nobody should have to look for what stopped their order.
 */
export function changesSince(
  order: CartOrder,
  now: Cart,
  { coupon, balance }: BenefitsNow = { coupon: order.coupon, balance: order.cashback.balance },
): CartChanges | undefined {
  // Every cart lists the person's addresses with the fees of its own.
  const address = now.addresses
    ? now.addresses.find(({ _id, isDisponivel }) => _id === order.address?._id && isDisponivel !== false)
    : order.address;
  const cart = { ...now, _id: order.cart._id };
  const terms = { ...order, cart, address, coupon, cashback: { ...order.cashback, balance } };
  const preco = newPrices(order.cart, now);
  const produtos = newChoices(order.cart, now);
  const isOfProducts = preco.length > 0 || produtos.length > 0;
  const isAsConfirmed = !isOfProducts && toCents(billOf(terms).total ?? 0) === toCents(billOf(order).total ?? 0);
  return isAsConfirmed ? undefined : { preco, produtos, valores: newAmounts(order, terms, isOfProducts), cart: now };
}
