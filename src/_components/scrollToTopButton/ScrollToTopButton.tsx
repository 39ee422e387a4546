import { useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Icon } from '../icon';
import { Touchable } from '../touchable';

type ScrollToTopButtonProps = {
  onPress: () => void;
  /** The button fades in and out as this changes. */
  isVisible?: boolean;
  /** Smaller and white, for lists of pictures. */
  isLight?: boolean;
  /** Where it floats, when not in the lower right corner. */
  style?: StyleProp<ViewStyle>;
  'aria-label'?: string;
};

/** Floats over a list that is scrolled far down. Lay it beside the list, not into it. */
export function ScrollToTopButton({
  onPress,
  isVisible = true,
  isLight = false,
  style,
  'aria-label': label = 'Voltar ao topo',
}: ScrollToTopButtonProps) {
  const [opacity] = useState(() => new Animated.Value(isVisible ? 1 : 0));
  const [isGone, setIsGone] = useState(!isVisible);
  if (isVisible && isGone) setIsGone(false);

  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isVisible ? 1 : 0,
      duration: 500,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start(({ finished }) => finished && !isVisible && setIsGone(true));
    return () => fade.stop();
  }, [isVisible, opacity]);

  if (isGone) return null;
  return (
    <Animated.View style={[styles.place, style, { opacity }]}>
      <Touchable
        aria-label={label}
        hitSlop={isLight ? 4 : undefined}
        onPress={onPress}
        style={[styles.button, isLight && styles.light]}
      >
        <Icon
          name="keyboard-arrow-up"
          size={isLight ? 28 : normalizeWidPx(28)}
          color={isLight ? colors.brand20 : colors.white}
        />
      </Touchable>
    </Animated.View>
  );
}

const SIZE = normalizeWidPx(50);

const styles = StyleSheet.create({
  place: { position: 'absolute', right: normalizeWidPx(16), bottom: normalizeWidPx(40), zIndex: 1 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.newBrand,
  },
  light: {
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.white,
    boxShadow: '0px 2px 6px rgba(0, 0, 0, 0.3)',
  },
});
