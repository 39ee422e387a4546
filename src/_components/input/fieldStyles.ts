import { StyleSheet } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

/** The look that boxed fields share, whatever is entered in them. */
export const fieldStyles = StyleSheet.create({
  label: {
    marginBottom: normalizeWidPx(8),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeMiniBody,
  },
  box: {
    padding: normalizeWidPx(12),
    borderWidth: normalizeWidPx(1),
    borderColor: colors.defaultGray70,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.white,
  },
  filledBox: { borderColor: colors.brand20 },
  text: {
    // The caret shows where the person types; a browser would add a frame.
    outlineStyle: 'solid',
    outlineWidth: 0,
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeMiniBody,
  },
});
