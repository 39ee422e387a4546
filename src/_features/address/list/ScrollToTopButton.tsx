import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { ButtonIcon } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type ScrollToTopButtonProps = { isVisible: boolean; onPress: () => void };

export function ScrollToTopButton({ isVisible, onPress }: ScrollToTopButtonProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isGone, setIsGone] = useState(true);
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
    <Animated.View style={[styles.place, { opacity }]}>
      <ButtonIcon
        aria-label="Voltar ao topo"
        icon="keyboard-arrow-up"
        iconSize={normalizeWidPx(28)}
        iconColor={colors.white}
        onPress={onPress}
        style={styles.button}
      />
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
});
