import type { ReactNode } from 'react';
import type { CartActions, CartOrder } from '../order';

type Finalizing = {
  /** "finalizar o pedido" was pressed. */
  finalize(): void;
  /** From the confirmation to the outcome: the cart can be neither changed nor left. */
  isFinalizing: boolean;
  /** Something of the order is still being prepared; the button waits for it. */
  isPreparing: boolean;
  /** The questions, dialogs and views of the way to the order. They stand above the screen, also when its cart is gone. */
  views: ReactNode;
};

/** The way from the cart on show to an order. */
export function useFinalizeCart(_order: CartOrder | undefined, _actions: CartActions): Finalizing {
  return { finalize: () => {}, isFinalizing: false, isPreparing: false, views: null };
}
