import type { Ref } from 'react';
import { StyleSheet, type TextInputInstance, type TextInputProps, View } from 'react-native';
import { Text, TextField } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type BasicTextInputProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInputInstance>;
  inputTitle: string;
  inputTitleBoldText: string;
  isError?: boolean;
  /** Has a line under the field, which keeps its place while there is no error. */
  errorText?: string;
};

/** A question with the line on which it is answered. */
export const BasicTextInput = ({
  inputTitle,
  inputTitleBoldText,
  editable = true,
  isError = false,
  errorText = '',
  ...input
}: BasicTextInputProps) => (
  <View style={!editable && styles.locked}>
    <Text>
      {inputTitle}
      <Text face="montserratBold">{inputTitleBoldText}</Text>
    </Text>
    <TextField
      aria-label={inputTitle + inputTitleBoldText}
      placeholderTextColor={colors.defaultGray20}
      {...input}
      editable={editable}
      style={[styles.input, isError && styles.inputWithError]}
    />
    <Text look="small" size="sizeMini" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.error}>
      {errorText}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  locked: { opacity: 0.4 },
  input: {
    minHeight: 44,
    paddingHorizontal: 0,
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray10,
    color: colors.default30,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
    fontSize: tipografy.sizeSubTitle02,
  },
  inputWithError: { borderBottomColor: colors.newBrandRed },
  error: { minHeight: normalizeWidPx(18), marginTop: normalizeWidPx(4) },
});
