import { StyleSheet } from 'react-native';
import { normalizeWidPx } from '@/config/theme';

/** The pill that all buttons share. */
export const { pill } = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: normalizeWidPx(48),
    borderRadius: normalizeWidPx(30),
  },
});
