import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '@/_components/text';
import { Touchable, type TouchableProps } from '@/_components/touchable';
import { normalizeWidPx } from '@/config/theme';
import { joined } from '@/helpers';
import { legacyTheme } from './theme';

type ButtonMainProps = TouchableProps & {
  textFirst?: string;
  textEnd?: string;
  /** Both texts bold; wins over `firstStrong`. */
  strong?: boolean;
  firstStrong?: boolean;
  /** A spinner takes the place of the texts. The button can still be pressed, unless it is `disabled` too. */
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
      aria-label={joined(' ', textFirst, textEnd)}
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
          <Text face={strong || firstStrong ? 'montserratBold' : undefined} style={[styles.text, customStyleTextFirst]}>
            {textFirst}{' '}
          </Text>
          <Text
            face={strong || !firstStrong ? 'montserratBold' : undefined}
            style={[styles.text, customStyleTextSecond]}
          >
            {textEnd}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const { colors } = legacyTheme;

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
  // The toolkit's default size, whatever the phone's width.
  text: { color: colors.Brand, fontSize: 14 },
});
