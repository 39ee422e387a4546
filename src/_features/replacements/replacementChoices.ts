import { calculateOrderTotalPrice } from '@/_features/orders/details/orderPrices';
import { roundToCents } from '@/helpers/money';
import { stockOf } from '@/helpers/productQuantity';
import { calculateTaxService } from '@/helpers/taxService';
import type { ConfirmSuggestionsPayload, Id, Pedido, ProductSuggestion, ProposedProduct, Reais } from '@/records';
import type { OrderSuggestions } from '@/services/storage/items';

/**
 * By missing product, in the order's own sequence: what replaces it, null for "cancel it", or an empty list while
 * undecided.
 */
export type ProductsReplacements = OrderSuggestions['productsReplacements'];
export type ProductReplacement = NonNullable<ProductsReplacements[Id]>[number];

/** The stored choices that can still be made: without products that are no longer offered, or not in that quantity. */
export function choicesAmong(
  productsWithSuggestions: ProductSuggestion[],
  stored: ProductsReplacements = {},
): ProductsReplacements {
  return Object.fromEntries(
    productsWithSuggestions.map(({ product, productsSuggested }) => {
      const choice = stored[product._id];
      if (choice === null) return [product._id, null];
      const offered = (choice ?? []).flatMap((replacement) => {
        const proposal = productsSuggested.find(({ _id }) => _id === replacement._id);
        return proposal && !isBeyondStock(proposal, replacement.quantidade)
          ? [{ ...replacement, preco: proposal.preco }]
          : [];
      });
      return [product._id, offered];
    }),
  );
}

export const isBeyondStock = ({ qtdEstoque }: ProposedProduct, quantity: number): boolean =>
  quantity > stockOf({ controlaEstoque: true, qtdEstoque });

type ReplacementsChange = {
  newProductReplacementQuantity: number;
  productToUseAsReplacement: ProposedProduct;
  arrayOfProductsBeingUsedAsReplacement: ProductReplacement[] | null | undefined;
};

/** The replacement changed last stands at the end. A quantity of 0 takes it out. */
export function makeNewArrayOfProductsBeingUsedAsReplacement({
  newProductReplacementQuantity: quantidade,
  productToUseAsReplacement: { _id, preco },
  arrayOfProductsBeingUsedAsReplacement,
}: ReplacementsChange): ProductReplacement[] {
  const others = (arrayOfProductsBeingUsedAsReplacement ?? []).filter((one) => one._id !== _id);
  return quantidade > 0 ? [...others, { _id, quantidade, preco }] : others;
}

type OrderPrices = { total: Reais; subtotal: Reais };

/** The order's own amounts leave the missing products out already: what replaces them comes on top, and its share of the fee. */
export function orderPricesWith(
  { precoProdutos, precoTotal, isTaxService, taxServiceInfo, entrega }: Pedido,
  productsReplacements: ProductsReplacements,
): OrderPrices {
  let added = 0;
  for (const replacements of Object.values(productsReplacements)) {
    for (const { preco, quantidade } of replacements ?? []) {
      added = roundToCents(added + roundToCents(preco * quantidade));
    }
  }
  const feeOn = (subtotal: Reais): Reais =>
    isTaxService
      ? calculateTaxService({ subtotal, deliveryPrice: entrega?.preco ?? 0, taxServiceConfig: taxServiceInfo })
      : 0;
  const subtotal = precoProdutos + added;
  return { total: precoTotal + added - feeOn(precoProdutos) + feeOn(subtotal), subtotal };
}

/** What the order cost the person before anything was missing; 0 when the server does not say. */
export const previousOrderPrice = (order: Pedido): Reais => {
  const precoTotal = order.priceBeforeSeparation ?? order.paymentDiff?.priceBeforeSeparation;
  return precoTotal ? calculateOrderTotalPrice({ ...order, precoTotal }) : 0;
};

/** What the person will pay in the end. An order of which nothing is left costs nothing. */
export const newOrderPrice = (order: Pedido, { subtotal, total }: OrderPrices): Reais =>
  subtotal === 0 ? 0 : calculateOrderTotalPrice({ ...order, precoTotal: total });

/** Above 0 the person owes it, below 0 it is refunded. */
export const differencePaidOf = (order: Pedido, prices: OrderPrices): Reais =>
  roundToCents(newOrderPrice(order, prices) - previousOrderPrice(order));

/** An order's lines need not say which product they are of. */
const quantityNamed = (lines: { nome?: string; quantidade: number }[] = [], name: string): number =>
  lines.reduce((sum, { nome, quantidade }) => (nome === name ? sum + quantidade : sum), 0);

/** Whether a confirmed order got what was chosen here. Another phone may have confirmed other choices before. */
export function holdsReplacements(
  confirmed: Pick<Pedido, 'produtos'>,
  before: Pick<Pedido, 'produtos' | 'productsSuggestions'>,
  { replacedProducts }: ConfirmSuggestionsPayload,
): boolean {
  const proposals = (before.productsSuggestions ?? []).flatMap(({ productsSuggested }) => productsSuggested);
  const nameOf = (id: Id) => proposals.find(({ _id }) => _id === id)?.nome;
  const chosen = Object.values(replacedProducts)
    .flat()
    .map(({ _id, quantidade }) => ({ nome: nameOf(_id), quantidade }));
  return proposals.every(({ nome }) => {
    const added = quantityNamed(confirmed.produtos, nome) - quantityNamed(before.produtos, nome);
    // Weights have at most three decimals.
    return Math.abs(added - quantityNamed(chosen, nome)) < 0.0005;
  });
}

type Choices = { productsWithSuggestions: ProductSuggestion[]; productsReplacements: ProductsReplacements };

export function validateIfOrderSuggestionsHasProductNotSelected({
  productsWithSuggestions,
  productsReplacements,
}: Choices) {
  const productsNotSelected = productsWithSuggestions.filter(({ product }) => {
    const choice = productsReplacements[product._id];
    return choice === undefined || choice?.length === 0;
  });
  return { productsNotSelected, hasProductsNotSelected: productsNotSelected.length > 0 };
}

type Confirmation = {
  order: { totalPrice: Reais };
  productsReplacements: ProductsReplacements;
  payment: ConfirmSuggestionsPayload['payment'];
};

export function makeConfirmReplacementsPayload({
  order: { totalPrice },
  productsReplacements,
  payment,
}: Confirmation): ConfirmSuggestionsPayload {
  const canceledProductsIds: Id[] = [];
  const replacedProducts: ConfirmSuggestionsPayload['replacedProducts'] = {};
  for (const [productId, replacements] of Object.entries(productsReplacements)) {
    if (replacements?.length) replacedProducts[productId] = replacements;
    else canceledProductsIds.push(productId);
  }
  return { canceledProductsIds, replacedProducts, payment, precoTotal: roundToCents(totalPrice) };
}
