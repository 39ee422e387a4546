import type { Cart, Id } from '@/records';
import { type CartOutcome, type CartWish, lineOf, type PlaceCart } from '../../slices/placeCart';
import type { CartChange } from './requests';

/** Milliseconds */
export const PACE = {
  /** So long after the last press, the person has finished stepping a quantity. */
  quietMs: 1000,
};

/** What a caller says of a wish; the queue adds the rest. */
export type Wanted<Wish = CartWish> = Wish extends CartWish ? Omit<Wish, 'id' | 'dueAt' | 'settle' | 'outcome'> : never;

let lastId = 0;

export function wishFor(wanted: Wanted): CartWish {
  let settle: CartWish['settle'] = () => {};
  const outcome = new Promise<CartOutcome>((resolve) => {
    settle = resolve;
  });
  lastId += 1;
  const dueAt = performance.now() + (wanted.kind === 'steps' ? PACE.quietMs : 0);
  return { ...wanted, id: lastId, dueAt, settle, outcome };
}

export const isChange = (wish: CartWish): wish is CartChange => wish.kind !== 'read';

/** The product that a wish is about. */
function productIdOf(wish: CartWish, cart: Partial<Cart> | null): Id | undefined {
  if (wish.kind === 'steps' || wish.kind === 'add') return wish.product._id;
  return wish.kind === 'line' ? (lineOf(cart?.produtos, wish.lineId)?.produtoId ?? wish.lineId) : undefined;
}

/** Puts a wish behind those that wait. It may join one of them, or take its place. */
export function join(
  { cart, waiting, underWay }: PlaceCart,
  wish: CartWish,
): { waiting: CartWish[]; joined: CartWish } {
  const open = waiting.filter(({ id }) => id !== underWay);
  const replace = (old: CartWish, joined: CartWish) => ({
    waiting: waiting.map((one) => (one === old ? joined : one)),
    joined,
  });
  const without = (gone: CartWish[]) => ({
    waiting: [...waiting.filter((one) => !gone.includes(one)), wish],
    joined: wish,
  });

  if (wish.kind === 'read') {
    const read = open.find((one) => one.kind === 'read');
    return read
      ? replace(read, { ...read, ...(wish.shouldFetchAddress && { shouldFetchAddress: true }) })
      : without([]);
  }
  if (wish.kind === 'empty') {
    const dropped = open.filter(isChange);
    for (const { settle } of dropped) settle({ status: 'dropped' });
    return without(dropped);
  }

  const productId = productIdOf(wish, cart);
  const steps = open.filter((one) => one.kind === 'empty' || productIdOf(one, cart) === productId).at(-1);
  if (steps?.kind !== 'steps') return without([]);
  if (wish.kind === 'steps') {
    const { id, settle, outcome, presses } = steps;
    return replace(steps, { ...wish, id, settle, outcome, presses: [...presses, ...wish.presses] });
  }
  if (wish.kind === 'line' && wish.quantidade !== undefined && isControlled(cart, wish.lineId)) {
    wish.outcome.then(steps.settle);
    return without([steps]);
  }
  // Wishes about one product are sent in their order, so the steps that wait before this one are due at once.
  const { waiting: due } = replace(steps, { ...steps, dueAt: 0 });
  return { waiting: [...due, wish], joined: wish };
}

/** Whether a line is the one that its product's steps change. */
function isControlled(cart: Partial<Cart> | null, lineId: Id): boolean {
  const line = lineOf(cart?.produtos, lineId);
  return line !== undefined && line === lineOf(cart?.produtos, line.produtoId);
}
