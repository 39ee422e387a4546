/*
 * Stores ready-made carts, written down by product and option names and turned into ids through
 * each place's menu. The products must therefore be in the database before `seedCarts` runs. Ids
 * and ages follow from a cart's position in the list, so moving an entry changes both.
 */
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { HOUR, timeAt } from '../server/time.ts';
import type { StoredCartLine } from './carts.ts';
import { productsOf } from './products.ts';

/**
 * Names must match the menu letter for letter; an option name that matches none is left out
 * without an error.
 */
type LineSeed = { nome: string; quantidade?: number; options?: string[]; observacao?: string };
type CartSeed = { person: number; place: number; lines: LineSeed[] };

/** Two bowls of soup, and everything that goes with them: 48,50, a little short of the free delivery. */
const SOUP_FOR_TWO: LineSeed[] = [
  { nome: 'Caldo verde 300 ml', options: ['Torradas'], observacao: 'Sem linguiça, por favor' },
  { nome: 'Caldo verde 300 ml', options: ['Queijo ralado'] },
  { nome: 'Farofa de manteiga' },
  { nome: 'Vinagrete' },
  { nome: 'Pimenta da casa' },
  { nome: 'Feijão extra' },
  { nome: 'Torradas' },
  { nome: 'Pão de alho' },
  { nome: 'Água mineral 500 ml' },
  { nome: 'Brigadeiro da casa' },
  { nome: 'Bolinho de chuva' },
  { nome: 'Cafezinho' },
];

const CARTS: CartSeed[] = [
  { person: 1, place: 1, lines: SOUP_FOR_TWO },
  { person: 1, place: 15, lines: [{ nome: 'Acarajé com camarão', quantidade: 2, options: ['Pouca'] }] },
  {
    person: 1,
    place: 11,
    lines: [
      { nome: 'Marmita de frango grelhado', options: ['Feijão-fradinho'] },
      { nome: 'Pudim de leite', quantidade: 2 },
    ],
  },
  // Filled once, emptied since.
  { person: 1, place: 14, lines: [] },
  { person: 13, place: 1, lines: [{ nome: 'Carne de panela com legumes', options: ['Purê de batata'] }] },
];

export function seedCarts(db: Database): void {
  CARTS.forEach(({ person, place, lines }, index) => {
    const placeId = idOf('b1', place);
    const menu = productsOf(db, placeId);
    const _id = idOf('c2', index + 1);
    // Each cart is dated one hour further back than the one before it, so the list runs from the
    // latest change to the oldest.
    db.carts.set(_id, {
      _id,
      usuarioId: idOf('a1', person),
      placeId,
      updatedAt: timeAt(db.seededAt, -(index + 1) * HOUR),
      lines: lines.map(({ nome, quantidade = 1, options = [], observacao = '' }, at): StoredCartLine => {
        const product = menu.find((one) => one.nome === nome);
        if (!product) throw new Error(`Place ${place} does not sell "${nome}"`);
        // Each variation gets an entry, an empty one where nothing was picked.
        const chosen = product.variacoes.map(({ _id: variation, opcoes }) => [
          variation,
          opcoes.filter((option) => options.includes(option.nome)).map((option) => option._id),
        ]);
        // Line ids leave room for 100 lines per cart: the second cart starts at 200. With
        // `seenPrices` empty, no price change is told until `showCart` has noted the prices.
        return {
          _id: idOf('c3', (index + 1) * 100 + at),
          produtoId: product._id,
          quantidade,
          observacao,
          chosen: Object.fromEntries(chosen),
          seenPrices: {},
        };
      }),
    });
  });
}
