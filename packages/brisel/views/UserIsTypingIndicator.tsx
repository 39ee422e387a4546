import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { colors, toPx } from '../theme/theme';
import { bubble } from './ChatMessage';

/** The place is writing. */
export const UserIsTypingIndicator = () => (
  <View role="status" aria-label="Digitando" style={[bubble.box, bubble.received, styles.dots]}>
    <DotIndicator delay={0} />
    <DotIndicator delay={200} />
    <DotIndicator delay={400} />
  </View>
);

function DotIndicator({ delay }: { delay: number }) {
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const moveTo = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: 400, useNativeDriver: Platform.OS !== 'web' });
    const bounce = Animated.loop(Animated.sequence([moveTo(-10), moveTo(0)]));
    const timer = setTimeout(() => bounce.start(), delay);
    return () => {
      clearTimeout(timer);
      bounce.stop();
    };
  }, [offset, delay]);

  return <Animated.View style={[styles.dot, { transform: [{ translateY: offset }] }]} />;
}

const styles = StyleSheet.create({
  dots: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: toPx(4),
    height: toPx(34),
    marginTop: toPx(4),
  },
  dot: { width: toPx(5), height: toPx(5), borderRadius: toPx(2.5), backgroundColor: colors.primaryMedium },
});
