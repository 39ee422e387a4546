import { NavigationContext } from '@react-navigation/native';
import {
  type ComponentProps,
  createContext,
  use,
  useCallback,
  useEffect,
  useEffectEvent,
  useState,
  useSyncExternalStore,
} from 'react';
import { KeyboardAvoidingView, type Modal, Platform, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Window } from '@/platform/window';
import { Entrance } from './Entrance';
import { rememberWindow } from './openWindows';

type ModalWindowProps = Omit<ComponentProps<typeof Modal>, 'onDismiss' | 'aria-label' | 'accessibilityLabel'> & {
  /** What a screen reader calls the dialog: its title, where it has one. */
  'aria-label': string;
  /** A tap on the dimmed area around the content. */
  onBackdropPress?: () => void;
};

const NO_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** A window that was opened from within another one leaves together with it. */
const IsAroundOpen = createContext(true);

/** Whether the screen around the caller is. Outside of every screen, as notices are, it always is. */
function useIsScreenOnShow(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, onChange));
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/**
 * The window of every dialog and sheet: the screen behind is dimmed, the content slides in from the bottom edge. It shows over
 * its own screen alone, unless `AboveScreens` is around it.
 */
export function ModalWindow({
  visible = false,
  animationType = 'slide',
  onBackdropPress,
  children,
  ...rest
}: ModalWindowProps) {
  const isOnShow = useIsScreenOnShow();
  const isOpen = use(IsAroundOpen) && isOnShow && visible;
  // The window that is made last lies on top, so each is made when it opens.
  const [isMade, setIsMade] = useState(isOpen);
  if (isOpen && !isMade) {
    setIsMade(true);
  }
  // Only the phone can make the event, and no owner reads it.
  const close = useEffectEvent(() => rest.onRequestClose?.(undefined as never));
  useEffect(() => (isOpen ? rememberWindow(() => close()) : undefined), [isOpen]);
  if (!isMade) {
    return null;
  }
  const leave = () => setIsMade(false);

  // The browser's modal answers the back key only after its own way in, so there the content alone is moved.
  const windowAnimation = animationType === 'none' || (Platform.OS === 'web' && isOpen) ? 'none' : 'fade';
  return (
    <Window
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      {...rest}
      visible={isOpen}
      animationType={windowAnimation}
      onDismiss={leave}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? NO_INSETS}>
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          <IsAroundOpen value={isOpen}>
            <Entrance isOpen={isOpen} animationType={animationType} onBackdropPress={onBackdropPress} onLeft={leave}>
              {children}
            </Entrance>
          </IsAroundOpen>
        </KeyboardAvoidingView>
      </SafeAreaProvider>
    </Window>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
