import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type TouchableOpacityProps,
} from 'react-native';
import { normalizeWidPx } from '@/config/theme';
import { Touchable } from './Touchable';
import { legacyTheme } from './theme';

type ButtonMainProps = TouchableOpacityProps & {
  textFirst?: string;
  textEnd?: string;
  /** Both texts bold; wins over `firstStrong`. */
  strong?: boolean;
  firstStrong?: boolean;
  /** A spinner stands in for the texts. Pass `disabled` too where a press must wait. */
  loading?: boolean;
  secundary?: boolean;
  noBorder?: boolean;
  customStyleTextFirst?: StyleProp<TextStyle>;
  customStyleTextSecond?: StyleProp<TextStyle>;
};

export function ButtonMain({
  textFirst = '',
  textEnd,
  strong = false,
  firstStrong = false,
  loading = false,
  secundary = false,
  noBorder = false,
  customStyleTextFirst,
  customStyleTextSecond,
  disabled = false,
  style,
  ...touchable
}: ButtonMainProps) {
  return (
    <Touchable
      aria-label={[textFirst, textEnd].filter(Boolean).join(' ')}
      aria-busy={loading}
      disabled={disabled}
      {...touchable}
      style={[
        styles.button,
        secundary && styles.secundary,
        disabled && styles.disabled,
        noBorder && styles.noBorder,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator color={legacyTheme.colors.Brand} />
      ) : (
        <>
          <Text style={[styles.text, (strong || firstStrong) && styles.bold, customStyleTextFirst]}>{textFirst} </Text>
          <Text style={[styles.text, (strong || !firstStrong) && styles.bold, customStyleTextSecond]}>{textEnd}</Text>
        </>
      )}
    </Touchable>
  );
}

const { colors, tipografy } = legacyTheme;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: normalizeWidPx(53),
    borderRadius: normalizeWidPx(30),
    backgroundColor: colors.BrandYellow,
  },
  secundary: { backgroundColor: colors.white, borderWidth: normalizeWidPx(1), borderColor: colors.Brand },
  disabled: { opacity: 0.5 },
  noBorder: { backgroundColor: 'transparent' },
  text: { color: colors.Brand, fontFamily: tipografy.fontFamilies.montserratRegular },
  bold: { fontFamily: tipografy.fontFamilies.montserratBold },
});
