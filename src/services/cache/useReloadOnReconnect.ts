import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/**
 * For what is loaded without a query: loads it again as soon as the phone is back in a network, as the cache does with
 * its queries.
 */
export function useReloadOnReconnect(hasFailed: boolean, reload: () => unknown): void {
  const onChange = useEffectEvent((isOnline: boolean) => {
    if (isOnline) reload();
  });
  useEffect(() => (hasFailed ? onlineManager.subscribe((isOnline) => onChange(isOnline)) : undefined), [hasFailed]);
}
