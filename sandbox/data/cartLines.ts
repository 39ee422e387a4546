import type { CartProduct, CartProductVariation } from '../../src/records/cart';
import type { Id, Reais } from '../../src/records/common';
import type { Variation } from '../../src/records/product';
import { roundToCents } from '../server/money.ts';
import { type StoredProduct, stockOf } from './products.ts';

/** The chosen options, by variation. */
export type ChosenOptions = Record<Id, Id[]>;

export const chosenOptions = ({ _id, opcoes }: Variation, chosen: ChosenOptions) =>
  opcoes.filter((option) => chosen[_id]?.includes(option._id));

/** What the chosen options add: all of them, or the dearest alone, as each variation says. */
function optionsPrice(product: StoredProduct, chosen: ChosenOptions): Reais {
  const prices = product.variacoes.map((variation) => {
    const options = chosenOptions(variation, chosen).map(({ preco }) => preco);
    return variation.tipoCalculo === 'MAIOR_VALOR'
      ? Math.max(0, ...options)
      : options.reduce((sum, one) => sum + one, 0);
  });
  return roundToCents(prices.reduce((sum, one) => sum + one, 0));
}

/** Options are paid once for a weighed product, and for each unit of any other. */
function linePrice(product: StoredProduct, preco: Reais, options: Reais, quantidade: number): Reais {
  return product.isPesavel
    ? roundToCents(roundToCents(preco * quantidade) + options)
    : roundToCents((preco + options) * quantidade);
}

const isOnSale = (status: string | undefined) => status === undefined || status === 'ATIVO';

function lineVariation(variation: Variation, chosen: ChosenOptions): CartProductVariation[] {
  const options = chosenOptions(variation, chosen);
  if (!options.length) return [];
  return [
    {
      _id: variation._id,
      produtoVariacaoId: variation._id,
      nome: variation.nome,
      isDisponivel: isOnSale(variation.status),
      opcoes: options.map(({ _id, nome, preco, status }) => ({
        _id,
        produtoOpcaoId: _id,
        nome,
        preco,
        isDisponivel: isOnSale(status),
        produtoOpcaoStatus: status,
      })),
    },
  ];
}

type LineChoice = { _id: Id; quantidade: number; observacao?: string; chosen?: ChosenOptions };

/** A line of a cart or of an order, at the prices and with the stock of this moment. */
export function productLine(
  product: StoredProduct,
  { _id, quantidade, observacao, chosen = {} }: LineChoice,
): CartProduct {
  const options = optionsPrice(product, chosen);
  const variacoes = product.variacoes.flatMap((variation) => lineVariation(variation, chosen));
  const stock = stockOf(product);
  const { nome, imagem, preco, precoAntigo, isPesavel, isPromocao, hasFreeDelivery, cashback, status } = product;
  return {
    _id,
    produtoId: product._id,
    nome,
    ...(imagem && { imagem }),
    quantidade,
    ...(isPesavel && { isPesavel }),
    precoUnitario: isPesavel ? preco : roundToCents(preco + options),
    precoTotal: linePrice(product, preco, options, quantidade),
    ...(precoAntigo && { precoAntigo: isPesavel ? precoAntigo : roundToCents(precoAntigo + options) }),
    ...(isPromocao && { isPromocao }),
    ...(observacao && { observacao }),
    isDisponivel: status === 'ATIVO',
    hasVariacaoOrOpcaoIndisponivel: variacoes.some(
      ({ isDisponivel, opcoes }) => !isDisponivel || opcoes.some((option) => !option.isDisponivel),
    ),
    // Left out for an endless stock: JSON has no such number, and the app would take it for an empty one.
    ...(Number.isFinite(stock) && { produtoControlaEstoque: true, produtoQtdEstoque: stock }),
    produtoStatus: status,
    ...(hasFreeDelivery && { hasFreeDelivery }),
    ...(cashback && { cashback }),
    variacoes,
  };
}
