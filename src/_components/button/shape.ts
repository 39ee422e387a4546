import { StyleSheet } from 'react-native';
import { normalizeWidPx, touchHeight } from '@/config/theme';

/** The pill that all buttons share. */
export const { pill } = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: touchHeight(48),
    borderRadius: normalizeWidPx(30),
  },
});
