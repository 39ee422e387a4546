import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

const DURATION = 250;
const isBrowser = Platform.OS === 'web';

/** Fades an overlay in. Its window opens at once: a browser's window takes no back key while it is animated itself. */
export function FadeIn({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const animation = Animated.timing(opacity, { toValue: 1, duration: DURATION, useNativeDriver: !isBrowser });
    animation.start();
    return () => animation.stop();
  }, [opacity]);

  return (
    // Takes the first focus in a browser: a button would show its frame before anybody has pressed a key.
    <Animated.View tabIndex={-1} style={[styles.fill, isBrowser && frameless, { opacity }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Only browsers know the style without a frame. */
const frameless = { outlineStyle: 'none' } as object;
