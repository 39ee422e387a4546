import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { Icon, Touchable } from '@/_components';
import { useChatContext } from '../ChatContext';
import { ChatText } from '../theme/ChatText';
import { colors, toPx } from '../theme/theme';

const HIGHEST_COUNT = 99;

/**
 * Leads back to the newest message and counts those that come in meanwhile. Shown while the newest one is scrolled
 * away.
 */
export function ScrollDownButton() {
  const { userId, onMessageReceived, scrollMessageList } = useChatContext();
  const [count, setCount] = useState(0);
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => onMessageReceived(({ sender }) => sender._id !== userId && setCount((before) => before + 1)), []);

  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, duration: 500, useNativeDriver: Platform.OS !== 'web' });
    fade.start();
    return () => fade.stop();
  }, [opacity]);

  return (
    <Animated.View style={[styles.place, { opacity }]}>
      <Touchable
        aria-label="Ir para a última mensagem"
        hitSlop={6}
        onPress={() => scrollMessageList(0)}
        style={styles.button}
      >
        <Icon name="keyboard-double-arrow-down" size={toPx(18)} color={colors.neutralColorLowLightest} />
      </Touchable>
      {count > 0 && (
        <View pointerEvents="none" role="status" aria-label="Novas mensagens" style={styles.badge}>
          <ChatText size="caption" family="semiBold" color="neutralColorHighLightest">
            {Math.min(count, HIGHEST_COUNT)}
          </ChatText>
        </View>
      )}
    </Animated.View>
  );
}

const SIZE = toPx(34);
const BADGE = toPx(22);

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, bottom: 16, zIndex: 1 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.primaryLightest,
  },
  badge: {
    position: 'absolute',
    top: -BADGE / 2,
    right: -BADGE / 4,
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    backgroundColor: colors.primaryMedium,
  },
});
