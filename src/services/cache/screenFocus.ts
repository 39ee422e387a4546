import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/** Asks again each time the screen is shown anew; its first showing has its own request. */
export function useRefreshOnFocus(refetch: () => unknown): void {
  const isFirstFocus = useRef(true);
  const latestRefetch = useRef(refetch);
  useEffect(() => {
    latestRefetch.current = refetch;
  });
  // A focus effect that is given another function runs at once, though the screen has been on show all along.
  const refresh = useCallback(() => {
    if (isFirstFocus.current) isFirstFocus.current = false;
    else latestRefetch.current();
  }, []);
  useFocusEffect(refresh);
}
