import { useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';

/**
 * Once it is gone, the toolkit's window gives the focus back to what had it before. Whoever has begun to type elsewhere by
 * then keeps it.
 */
export function Window(props: ModalProps) {
  useEffect(
    () => () => {
      if (typeof document === 'undefined') return;
      const { activeElement, body } = document;
      // Had the focus still been in the window, nothing would have it now.
      if (activeElement instanceof HTMLElement && activeElement !== body) queueMicrotask(() => activeElement.focus());
    },
    [],
  );
  return <Modal {...props} />;
}
