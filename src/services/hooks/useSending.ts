import { useRef, useState } from 'react';

/**
 * For a press that sends something: until that is done, further presses do nothing.
 *
 *     const { isSending, send } = useSending();
 *     <Button loading={isSending} onPress={() => send(save)} />
 */
export function useSending() {
  // Two quick presses come before the first of them is drawn.
  const isBusy = useRef(false);
  const [isSending, setIsSending] = useState(false);

  const send = async (step: () => Promise<unknown>): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSending(true);
    await step().finally(() => {
      isBusy.current = false;
      setIsSending(false);
    });
  };

  return { isSending, send };
}
