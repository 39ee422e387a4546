import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

const DURATION = 250;
const isBrowser = Platform.OS === 'web';

/** The way in of an overlay. Its window stands at once: a browser's would take no back key before its own way in is over. */
export function FadeIn({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const animation = Animated.timing(opacity, { toValue: 1, duration: DURATION, useNativeDriver: !isBrowser });
    animation.start();
    return () => animation.stop();
  }, [opacity]);

  return (
    // In a browser the focus comes here first: on a button its frame would greet whoever did nothing.
    <Animated.View tabIndex={-1} style={[styles.fill, isBrowser && frameless, { opacity }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Only browsers know the style without a frame. */
const frameless = { outlineStyle: 'none' } as object;
