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

/** Whether the window around this one is open: a window that was opened from within another one closes with it. */
const IsAroundOpen = createContext(true);

/** Whether the screen around the caller is on show. Always true in a notice, which belongs to no screen. */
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
  // Called without the phone's event: no owner reads it.
  const close = useEffectEvent(() => rest.onRequestClose?.(undefined as never));
  useEffect(() => (isOpen ? rememberWindow(() => close()) : undefined), [isOpen]);
  if (!isMade) {
    return null;
  }
  const leave = () => setIsMade(false);

  // A browser's modal takes no back key before its own animation has ended. There it opens at once, and only `Entrance`
  // moves the content.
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
