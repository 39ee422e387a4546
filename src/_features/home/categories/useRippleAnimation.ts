import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { ENV } from '@/config/constants';
import { useFirstScreenStands } from '@/services/firstScreen';

const RIPPLE_AT_REST = { scale: 0.01, opacity: 0.4 };
const PERIOD = 1000;

const run = (
  value: Animated.Value,
  toValue: number,
  duration: number,
  options?: Partial<Animated.TimingAnimationConfig>,
) => Animated.timing(value, { toValue, duration, useNativeDriver: true, ...options });

export const MovingView = Animated.View;

/** Calls for attention: a wave behind the tile, and a picture that swells. All tiles of a view move together. */
export function useRippleAnimation() {
  const [scaleValue] = useState(() => new Animated.Value(RIPPLE_AT_REST.scale));
  const [opacityValue] = useState(() => new Animated.Value(RIPPLE_AT_REST.opacity));
  const [animationValue] = useState(() => new Animated.Value(1));

  // Waits for the first screen, which needs the time.
  const isStanding = useFirstScreenStands();
  useEffect(() => {
    if (!ENV || !isStanding) return;
    const rippleEffect = () => {
      run(scaleValue, 1, 500, { easing: Easing.bezier(0, 0, 0.2, 1) }).start();
      run(opacityValue, 0, 500, { delay: 400 }).start(({ finished }) => {
        if (!finished) return;
        scaleValue.setValue(RIPPLE_AT_REST.scale);
        opacityValue.setValue(RIPPLE_AT_REST.opacity);
      });
    };
    const scaleCategoryImageAnimation = () =>
      Animated.sequence([run(animationValue, 1.2, 500), run(animationValue, 1, 1000)]).start();
    const timer = setInterval(() => {
      rippleEffect();
      scaleCategoryImageAnimation();
    }, PERIOD);
    return () => clearInterval(timer);
  }, [isStanding, scaleValue, opacityValue, animationValue]);

  return {
    ripple: { opacity: opacityValue, transform: [{ scale: scaleValue }] },
    pulse: { transform: [{ scale: animationValue }] },
  };
}
