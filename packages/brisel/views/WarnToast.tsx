import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { Icon, Touchable } from '@/_components';
import { useChatContext } from '../ChatContext';
import { ChatText } from '../theme/ChatText';
import { colors, toPx } from '../theme/theme';

const SHOWN_FOR = 5000;

/** One error at a time; the next one comes when this has gone. */
export function WarnToast() {
  const { activedError, removeError } = useChatContext();
  const [shown, setShown] = useState({ error: activedError, turn: 0 });
  if (shown.error !== activedError) setShown({ error: activedError, turn: shown.turn + 1 });
  return activedError ? <Toast key={shown.turn} text={activedError.text} onClosed={removeError} /> : null;
}

function Toast({ text, onClosed }: { text: string; onClosed: () => void }) {
  const [slide] = useState(() => new Animated.Value(0));
  const isClosing = useRef(false);

  const slideTo = (toValue: number) =>
    Animated.spring(slide, { toValue, overshootClamping: toValue === 0, useNativeDriver: Platform.OS !== 'web' });

  const close = () => {
    // A tap just before the time is up closes the toast twice, which would also remove the next error.
    if (isClosing.current) return;
    isClosing.current = true;
    slideTo(0).start(onClosed);
  };

  useEffect(() => {
    slideTo(1).start();
    const timer = setTimeout(close, SHOWN_FOR);
    return () => {
      clearTimeout(timer);
      slide.stopAnimation();
    };
  }, []);

  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [70, -70] });
  return (
    <Animated.View role="alert" style={[styles.place, { transform: [{ translateY }] }]}>
      <Touchable onPress={close} style={styles.bar}>
        <Icon name="error" size={toPx(24)} color={colors.neutralColorHighLightest} />
        <ChatText size="body" color="neutralColorHighLightest" style={styles.text}>
          {text}
        </ChatText>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: toPx(16), bottom: 0, left: toPx(16), zIndex: 2 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: toPx(8),
    minHeight: 44,
    padding: toPx(12),
    borderRadius: toPx(12),
    backgroundColor: colors.secondaryMedium,
  },
  text: { flex: 1, textAlign: 'center' },
});
