import { memo, type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet } from 'react-native';
import { theme } from '@/config/theme';

type EntranceProps = {
  isOpen: boolean;
  animationType: 'none' | 'slide' | 'fade';
  onBackdropPress?: () => void;
  children: ReactNode;
};

const DURATION = 250;

/** Clicks travel up the components that a dialog was written in, even a tile that is itself a button. */
const keepClicks = (Platform.OS === 'web' ? { onClick: (event: Event) => event.stopPropagation() } : {}) as object;

export function Entrance({ isOpen, animationType, onBackdropPress, children }: EntranceProps) {
  const [progress] = useState(() => new Animated.Value(animationType === 'none' ? 1 : 0));

  useEffect(() => {
    if (animationType === 'none') {
      return;
    }
    const animation = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: DURATION,
      easing: isOpen ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start();
    return () => animation.stop();
  }, [isOpen, animationType, progress]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [theme.HEIGHT_SCREEN, 0] });
  return (
    <Animated.View style={styles.fill} {...keepClicks}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dimmed, { opacity: progress }]}>
        <Pressable
          testID="backdrop"
          accessible={false}
          focusable={false}
          onPress={onBackdropPress}
          style={styles.fill}
          tabIndex={-1}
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

/** On the way out the content stays as it was, although its owner may have emptied it already. */
const Held = memo(
  ({ children }: { isHeld: boolean; children: ReactNode }) => children,
  (_, next) => next.isHeld,
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dimmed: { backgroundColor: theme.colors.modalBlackSemiTransparentBg },
});
