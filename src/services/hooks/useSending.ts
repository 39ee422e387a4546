import { useRef, useState } from 'react';

/**
 * For a press that sends something: until that is done, further presses do nothing.
 *
 *     const { isSending, send } = useSending();
 *     <Button loading={isSending} onPress={() => send(save)} />
 */
export function useSending() {
  // A ref, because a second quick press comes before `isSending` is drawn.
  const isBusy = useRef(false);
  const [isSending, setIsSending] = useState(false);

  const send = async <Result>(step: () => Promise<Result>): Promise<Result | undefined> => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setIsSending(true);
    return step().finally(() => {
      isBusy.current = false;
      setIsSending(false);
    });
  };

  return { isSending, send };
}
