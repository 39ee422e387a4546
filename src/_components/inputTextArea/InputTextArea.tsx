import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { Text } from '../text';
import { TextField } from '../textField';

type InputTextAreaProps = Omit<TextInputProps, 'style'> & {
  height?: number;
  /** Applies to the container and to the box inside, so that a margin counts twice. */
  style?: StyleProp<ViewStyle & TextStyle>;
};

export function InputTextArea({ value, maxLength, height, style, ...input }: InputTextAreaProps) {
  return (
    <View style={style}>
      {maxLength === undefined ? null : (
        <Text look="small" style={styles.counter}>
          {value?.length ?? 0}/{maxLength}
        </Text>
      )}
      <TextField
        accessibilityLabel={input.placeholder}
        multiline
        textAlignVertical="top"
        placeholderTextColor={colors.defaultGray70}
        {...input}
        value={value}
        maxLength={maxLength}
        style={[styles.box, style, height === undefined ? null : { height }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  counter: {
    alignSelf: 'flex-end',
    marginBottom: normalizeWidPx(8),
  },
  box: {
    height: normalizeWidPx(175),
    paddingTop: normalizeWidPx(18),
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: normalizeWidPx(2),
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(10),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeBody,
  },
});
