import { productQuantityIncrementer, type QuantityOperation, stockOf } from '@/helpers/productQuantity';
import type { Cart, CartAnalytics, CartProduct, Id, PlaceProduct, ProductTileAnalytics, Variation } from '@/records';

/** How a change of a cart ended. */
export type CartOutcome =
  | { status: 'done' }
  /** The server said why not; the person has read it. */
  | { status: 'refused'; errors: string[] }
  | { status: 'failed' }
  /** Never sent: the person signed out, is a guest, or emptied the cart. */
  | { status: 'dropped' };

export type Press = { operation: QuantityOperation; multipleToApply?: number };

/** What the person wants of a cart; it waits in the place's record until the server has answered. */
export type CartWish = {
  id: number;
  /** From when it may be sent, by `performance.now()`, which no clock change moves: steps wait for a further press. */
  dueAt: number;
  settle: (outcome: CartOutcome) => void;
  outcome: Promise<CartOutcome>;
} & (
  | {
      kind: 'steps';
      product: PlaceProduct;
      presses: Press[];
      observacao?: string;
      analytics: ProductTileAnalytics & { layout: string };
    }
  | {
      kind: 'add';
      product: PlaceProduct;
      variacoes: Variation[];
      quantidade: number;
      observacao: string;
      analytics: CartAnalytics;
    }
  | {
      kind: 'line';
      lineId: Id;
      variacoes?: Variation[];
      /** 0 removes the line. */
      quantidade?: number;
      observacao?: string;
      analytics?: CartAnalytics;
    }
  | { kind: 'empty' }
  | { kind: 'read'; shouldFetchAddress?: boolean }
);

/** What the app knows of the person's cart at one place. */
export type PlaceCart = {
  /** As the server sent it last; null: not known yet. A read that fails leaves it. */
  cart: Partial<Cart> | null;
  /** Of the last read that a screen asked for. "idle": none did, as with every guest. */
  status: 'idle' | 'loading' | 'ready' | 'failed';
  /** In their order; the one under way stays among them. */
  waiting: CartWish[];
  underWay?: number;
  /** By product id, what is on show: the cart's quantities with the waiting wishes laid over them. */
  quantities: Record<Id, number>;
  /** A change got no answer, and then the cart could not be read: nobody knows whether it was made. */
  isInDoubt?: boolean;
  /** The server says that it holds no such cart: reading it again may bring nothing. */
  isGone?: boolean;
  /** The person has been told that something failed; one notice does for all that waits. */
  isFailureTold?: boolean;
};

export const UNKNOWN_CART: PlaceCart = { cart: null, status: 'idle', waiting: [], quantities: {} };

/** Whether the cart is known from the server. The empty record that stands for a missing cart has no `place`. */
export const isKnown = ({ cart, isInDoubt }: PlaceCart): boolean => cart?.place !== undefined && !isInDoubt;

/** Whether the cart is still there, with products in it: after an order the server has no cart, or an empty one. */
export const isStillThere = (cartId: Id, now: Partial<Cart> | null | undefined): now is Cart =>
  now?._id === cartId && Boolean(now.quantidadeProdutos);

type Line = Pick<CartProduct, 'produtoId' | 'quantidade'> & { _id?: Id };

/** By line id or product id. Of several lines of a product it is the first that its controls show and change. */
export const lineOf = <Any extends Line>(lines: Any[] | undefined, id: Id): Any | undefined =>
  lines?.find(({ _id, produtoId }) => _id === id || produtoId === id);

/** Presses on top of a quantity. One that asks for more than there is counts for nothing. */
export function afterPresses(quantity: number, product: PlaceProduct, presses: Press[]) {
  let current = quantity;
  let isAboveStock = false;
  for (const { operation, multipleToApply } of presses) {
    const next = productQuantityIncrementer({ currentQuantity: current, product, operation, multipleToApply });
    if (operation === 'increment' && next > stockOf(product)) isAboveStock = true;
    else current = Math.max(next, 0);
  }
  return { quantity: current, isAboveStock };
}

const withQuantity = (lines: Line[], line: Line, quantidade: number): Line[] =>
  quantidade > 0
    ? lines.map((one) => (one === line ? { ...line, quantidade } : one))
    : lines.filter((one) => one !== line);

function withWish(lines: Line[], wish: CartWish): Line[] {
  if (wish.kind === 'empty') return [];
  if (wish.kind === 'add') return [...lines, { produtoId: wish.product._id, quantidade: wish.quantidade }];
  if (wish.kind === 'line') {
    const line = lineOf(lines, wish.lineId);
    return line && wish.quantidade !== undefined ? withQuantity(lines, line, wish.quantidade) : lines;
  }
  if (wish.kind === 'steps') {
    const produtoId = wish.product._id;
    const line = lineOf(lines, produtoId);
    const { quantity } = afterPresses(line?.quantidade ?? 0, wish.product, wish.presses);
    if (line) return withQuantity(lines, line, quantity);
    return quantity > 0 ? [...lines, { produtoId, quantidade: quantity }] : lines;
  }
  return lines;
}

export function quantitiesOnShow(cart: Partial<Cart> | null, waiting: CartWish[]): Record<Id, number> {
  const lines = waiting.reduce(withWish, (cart?.produtos ?? []) as Line[]);
  return lines.reduceRight<Record<Id, number>>((quantities, { produtoId, quantidade }) => {
    quantities[produtoId] = quantidade;
    return quantities;
  }, {});
}
