import { useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';

/**
 * Once it is gone, the toolkit's window gives the focus back to the element that had it before. A person who has begun
 * to type elsewhere by then keeps the focus there.
 */
export function Window(props: ModalProps) {
  useEffect(
    () => () => {
      if (typeof document === 'undefined') return;
      const { activeElement, body } = document;
      // Where the window itself had the focus, no element has it by now.
      if (activeElement instanceof HTMLElement && activeElement !== body) queueMicrotask(() => activeElement.focus());
    },
    [],
  );
  return <Modal {...props} />;
}
