import { useFocusEffect } from '@react-navigation/native';
import type { NotifyOnChangeProps } from '@tanstack/react-query';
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

/** As a query's `notifyOnChangeProps`: a screen that lies under another is not drawn again. */
export function useFocusNotifyOnChangeProps(props?: NotifyOnChangeProps) {
  const isFocused = useRef(true);
  const follow = useCallback(() => {
    isFocused.current = true;
    return () => {
      isFocused.current = false;
    };
  }, []);
  useFocusEffect(follow);
  return () => {
    if (!isFocused.current) return [];
    return typeof props === 'function' ? props() : props;
  };
}
