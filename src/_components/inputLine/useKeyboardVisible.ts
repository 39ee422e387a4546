import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/** Whether the on-screen keyboard is up. One that was up before the component was shown is not noticed. */
export function useKeyboardVisible(): boolean {
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    const subscriptions = [
      keyboard.addListener('show', () => setIsVisible(true)),
      keyboard.addListener('hide', () => setIsVisible(false)),
    ];
    return () => {
      for (const subscription of subscriptions) {
        subscription.remove();
      }
    };
  }, []);

  return isVisible;
}
