import { StyleSheet } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

/** The look that boxed fields share, whatever is entered in them. */
export const fieldStyles = StyleSheet.create({
  label: { marginBottom: normalizeWidPx(8) },
  box: {
    minHeight: 44,
    padding: normalizeWidPx(12),
    borderWidth: normalizeWidPx(1),
    borderColor: colors.defaultGray70,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.white,
  },
  filledBox: { borderColor: colors.brand20 },
  /** The typed text has the look `label` of the kit's texts. */
  text: {
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeMiniBody,
  },
});
