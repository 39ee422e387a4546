/*
 * Compares stored cart lines with the products as they are now, and gathers what differs in stock,
 * availability, price, options and limited quantities. `differencesOf` takes the cart twice: first
 * by product, with quantities added up, then line by line for prices and options. It reads
 * `seenPrices` and leaves it alone, so asking again gives the same result until a line's prices
 * are renewed elsewhere. `sampleDifferences` fills the same shape with invented changes and
 * compares nothing.
 */
import type { CartDiff, CartDiffVariation, CartProduct } from '../../src/records/cart';
import type { CdnImage, Id, Reais } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { roundToCents } from '../server/money.ts';
import { chosenOptions } from './cartLines.ts';
import type { StoredCartLine } from './carts.ts';
import { type StoredProduct, stockOf } from './products.ts';

/** Everything but the cart itself, which is worked out once the differences are known. */
type Differences = Required<Omit<CartDiff, 'cart'>>;

const NO_PICTURE: CdnImage = { publicId: 'tarvodelivery/default/avatar', version: 1 };

const head = ({ _id, nome, imagem = NO_PICTURE }: StoredProduct) => ({ _id, nome, imagem });

/**
 * Looks at chosen options only, so a variation in which nothing was picked is not reported, even
 * when it has gone inactive.
 */
function variationDifferences(product: StoredProduct, { chosen, seenPrices }: StoredCartLine): CartDiffVariation[] {
  return product.variacoes.flatMap((variation) => {
    const produtoVariacaoIsAtivo = variation.status === undefined || variation.status === 'ATIVO';
    const opcoes = chosenOptions(variation, chosen).flatMap(({ _id, nome, preco, status }) => {
      // An option without a remembered price is taken as unchanged in price; only its status, or
      // its variation's, can then make it a difference.
      const before = seenPrices[_id] ?? preco;
      const isDisponivel = status === 'ATIVO';
      // With an inactive variation, each of its chosen options is listed, including those whose
      // own price and status are as before.
      if (before === preco && isDisponivel && produtoVariacaoIsAtivo) return [];
      return [{ nome, antes: { nome, preco: before, status: 'ATIVO' }, depois: { preco, status, isDisponivel } }];
    });
    return opcoes.length ? [{ nome: variation.nome, hasDiff: true, produtoVariacaoIsAtivo, opcoes }] : [];
  });
}

/** What changed at the place since the person last saw these lines. */
export function differencesOf(db: Database, lines: StoredCartLine[]): Differences {
  const differences: Differences = {
    estoque: [],
    disponibilidade: [],
    preco: [],
    variacoes: [],
    promotionalProductQuantityExceeded: [],
  };
  // Lines with different options still draw on one stock: 2 and 3 of a product with 4 left make 5,
  // too many together though neither line is alone.
  const wanted = new Map<Id, number>();
  for (const line of lines) wanted.set(line.produtoId, (wanted.get(line.produtoId) ?? 0) + line.quantidade);

  for (const [id, quantidade] of wanted) {
    const product = db.products.get(id);
    if (!product) continue;
    const stock = stockOf(product);
    if (product.status !== 'ATIVO') differences.disponibilidade.push(head(product));
    else if (quantidade > stock) differences.estoque.push({ ...head(product), quantidade, produtoQtdEstoque: stock });
    // Stands apart from the checks above, so a limited product can be reported here and for its
    // stock or status too.
    if (product.serverOnly.isLimited && quantidade > 1) {
      differences.promotionalProductQuantityExceeded.push({ ...head(product), preco: product.preco, quantidade });
    }
  }
  for (const line of lines) {
    const product = db.products.get(line.produtoId);
    if (!product) continue;
    const before = line.seenPrices[product._id] ?? product.preco;
    // Several lines may hold the same product; the first one with a changed price speaks for it,
    // and the rest add nothing.
    const isTold = differences.preco.some(({ antes }) => antes._id === product._id);
    if (before !== product.preco && !isTold) {
      differences.preco.push({ antes: { ...head(product), preco: before }, depois: { preco: product.preco } });
    }
    const variacoes = variationDifferences(product, line);
    if (variacoes.length) differences.variacoes.push({ ...head(product), variacoes });
  }
  return differences;
}

export const hasDifferences = (differences: Differences): boolean =>
  Object.values(differences).some((list) => list.length > 0);

const dearer = (price: Reais): Reais => roundToCents(price * 1.1);

/** One difference of every kind, made up from the cart's own products, so that each can be looked at. */
export function sampleDifferences(db: Database, lines: CartProduct[]): Differences {
  const products = lines.flatMap(({ produtoId }) => db.products.get(produtoId) ?? []);
  // Wraps around, so that few products serve for all five kinds: with two, positions 0, 2 and 4
  // give the first and 1 and 3 the second. At least one product is needed.
  const pick = (at: number) => products[at % products.length] as StoredProduct;
  const changed = pick(3);
  return {
    estoque: [{ ...head(pick(0)), quantidade: 5, produtoQtdEstoque: 2 }],
    disponibilidade: [head(pick(1))],
    preco: [{ antes: { ...head(pick(2)), preco: dearer(pick(2).preco) }, depois: { preco: pick(2).preco } }],
    variacoes: [
      {
        ...head(changed),
        variacoes: [
          {
            nome: 'Adicionais',
            hasDiff: true,
            produtoVariacaoIsAtivo: true,
            opcoes: [
              {
                nome: 'Queijo extra',
                antes: { nome: 'Queijo extra', preco: 3.5, status: 'ATIVO' },
                depois: { preco: 4, status: 'ATIVO', isDisponivel: true },
              },
              {
                nome: 'Bacon crocante',
                antes: { nome: 'Bacon crocante', preco: 5.9, status: 'ATIVO' },
                depois: { preco: 5.9, status: 'EM_FALTA', isDisponivel: false },
              },
            ],
          },
        ],
      },
    ],
    promotionalProductQuantityExceeded: [{ ...head(pick(4)), preco: pick(4).preco, quantidade: 2 }],
  };
}
