import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { colors, HEIGHT_SCREEN } from '@/config/theme';

type EntranceProps = {
  isOpen: boolean;
  animationType: 'none' | 'slide' | 'fade';
  onBackdropPress?: () => void;
  /** Runs when the way out has ended. */
  onLeft: () => void;
  children: ReactNode;
};

const DURATION = 250;

const inBrowser = {
  // React hands clicks on to the components around the dialog, one of which may be a button itself.
  onClick: (event: Event) => event.stopPropagation(),
  // The window takes the first focus itself: the close mark would show a focus frame before anybody has pressed a key.
  tabIndex: -1,
} as object;
const frameless = { outlineStyle: 'none' } as object;
// Without a layer of its own Chromium dims the corners around a card twice, while something moves on the screen behind.
const ownLayer = { willChange: 'opacity' } as object;

export function Entrance({ isOpen, animationType, onBackdropPress, onLeft, children }: EntranceProps) {
  const [progress] = useState(() => new Animated.Value(animationType === 'none' ? 1 : 0));

  // Until the window is in, a press beside the content does not close it: it may be the second half of a double press
  // on the button that has opened the window.
  const isIn = useRef(false);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: animationType === 'none' ? 0 : DURATION,
      easing: isOpen ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (!finished) return;
      isIn.current = isOpen;
      if (!isOpen) onLeft();
    });
    return () => animation.stop();
  }, [isOpen, animationType, progress]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [HEIGHT_SCREEN, 0] });
  return (
    <Animated.View
      // In a browser `pointerEvents` does not reach what lies in a "box-none": without `inert` the buttons could still
      // be pressed while the window closes. `aria-hidden` is for screen readers that do not know `inert`.
      {...(Platform.OS === 'web' && { ...inBrowser, inert: !isOpen, 'aria-hidden': !isOpen })}
      pointerEvents={isOpen ? 'auto' : 'none'}
      style={[styles.fill, Platform.OS === 'web' && frameless]}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, styles.dimmed, Platform.OS === 'web' && ownLayer, { opacity: progress }]}
      >
        <View
          // A plain view: as a button it would get the focus first, with nothing to be read out.
          onStartShouldSetResponder={() => true}
          onResponderRelease={() => isIn.current && onBackdropPress?.()}
          style={styles.fill}
          testID="backdrop"
        />
      </Animated.View>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.fill, animationType === 'slide' ? { transform: [{ translateY }] } : { opacity: progress }]}
      >
        <Held isHeld={!isOpen}>{children}</Held>
      </Animated.View>
    </Animated.View>
  );
}

/** While the window closes, its content stays as it was, although the owner may have emptied it already. */
const Held = memo(
  ({ children }: { isHeld: boolean; children: ReactNode }) => children,
  (_, next) => next.isHeld,
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dimmed: { backgroundColor: colors.modalBlackSemiTransparentBg },
});
