import { StyleSheet, type ViewStyle } from 'react-native';
import { ENV } from '@/config/constants';

/** An animated view would drop the browser's own animation. */
export { View as MovingView } from 'react-native';

const forever = { animationDuration: '1000ms', animationDelay: '1000ms', animationIterationCount: 'infinite' };

// The browser animates by itself: it goes on while the list scrolls, and costs the page no script.
const styles = StyleSheet.create({
  ripple: {
    transform: [{ scale: 0.01 }],
    animationKeyframes: {
      '0%': { opacity: 0.4, transform: 'scale(0.01)' },
      '40%': { opacity: 0.4 },
      '50%': { transform: 'scale(1)' },
      '90%': { opacity: 0, transform: 'scale(1)' },
      '100%': { opacity: 0, transform: 'scale(1)' },
    },
    ...forever,
  } as ViewStyle,
  pulse: {
    animationKeyframes: {
      '0%': { transform: 'scale(1)' },
      '50%': { transform: 'scale(1.2)' },
      '100%': { transform: 'scale(1)' },
    },
    ...forever,
  } as ViewStyle,
});

export const useRippleAnimation = () => (ENV ? styles : { ripple: undefined, pulse: undefined });
