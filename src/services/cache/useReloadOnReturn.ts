import { useEffect, useEffectEvent } from 'react';
import appEventBus, { TD_EVENTS } from '@/services/events';

/** For what is loaded without a query: loads it again when the person comes back to the app. */
export function useReloadOnReturn(reload: () => unknown): void {
  const onReturn = useEffectEvent(() => void reload());
  useEffect(() => {
    const subscription = appEventBus.addListener(TD_EVENTS.APP_FOREGROUND, () => onReturn());
    return () => subscription.remove();
  }, []);
}
