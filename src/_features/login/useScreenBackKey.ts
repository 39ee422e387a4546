import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { backKey } from '@/platform/backKey';

/** Hands the screen the back key while it is on show; beneath another screen it leaves the key to that one. */
export function useScreenBackKey(handleBackKey: () => boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    const subscription = backKey.addListener(() => navigation.isFocused() && handleBackKey());
    return () => subscription.remove();
  }, [navigation, handleBackKey]);
}
