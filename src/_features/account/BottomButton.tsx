import { ActivityIndicator, StyleSheet } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type BottomButtonProps = {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  /** A spinner takes the text's place, and presses are ignored. */
  loading?: boolean;
};

/** The button at the end of a form, over the whole width of the screen's lower edge. */
export const BottomButton = ({ text, onPress, disabled = false, loading = false }: BottomButtonProps) => (
  <Touchable
    aria-label={text}
    aria-busy={loading}
    disabled={disabled || loading}
    onPress={onPress}
    style={[styles.bar, disabled && styles.disabled]}
  >
    {loading ? (
      <ActivityIndicator size="small" color={disabled ? colors.white : colors.lightBlack} />
    ) : (
      <Text look="name" size="sizeTitle01" color={disabled ? 'white' : 'lightBlack'}>
        {text}
      </Text>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    height: normalizeWidPx(52),
    backgroundColor: colors.newBrandGreen,
  },
  disabled: { backgroundColor: colors.defaultGray70 },
});
