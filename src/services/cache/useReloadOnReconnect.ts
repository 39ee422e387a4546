import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/** For what is no query: like all that are, it is loaded again as soon as the phone is back in a network. */
export function useReloadOnReconnect(hasFailed: boolean, reload: () => unknown): void {
  const onChange = useEffectEvent((isOnline: boolean) => {
    if (isOnline) reload();
  });
  useEffect(() => (hasFailed ? onlineManager.subscribe((isOnline) => onChange(isOnline)) : undefined), [hasFailed]);
}
