import { StyleSheet } from 'react-native';
import { theme } from '@/config/theme';

/** The pill that all buttons share. */
export const { pill } = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: theme.normalizeWidPx(48),
    borderRadius: theme.normalizeWidPx(30),
  },
});
