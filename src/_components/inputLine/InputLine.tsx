import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { Icon, type IconName } from '../icon';
import { Loader } from '../loader';
import { Text } from '../text';
import { TextField } from '../textField';
import { heightAboveLine, useFloatingLabel } from './useFloatingLabel';
import { useKeyboardVisible } from './useKeyboardVisible';

export type InputLineProps = Omit<TextInputProps, 'onFocus' | 'onBlur' | 'onLayout'> & {
  /** Receives the text input itself. */
  ref?: Ref<TextInputInstance>;
  /** Lies in the line while the field is empty and unused, else above the text. */
  label?: string;
  errorMessage?: string;
  errorColor?: string;
  /** Help under the line, while there is no error message. */
  description?: string;
  /** Paints the help in the error colour. */
  isError?: boolean;
  labelColor?: string;
  labelActiveColor?: string;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Stands at the right end of the line, despite its name. */
  leftIcon?: IconName;
  leftIconColor?: string;
  /** A spinner takes the icon's place and nothing can be typed. */
  isLoading?: boolean;
};

export function InputLine({
  ref,
  label,
  errorMessage,
  errorColor = colors.newBrandRed,
  description,
  isError = false,
  labelColor = colors.defaultGray70,
  labelActiveColor = colors.newBrand,
  labelStyle,
  containerStyle,
  style,
  leftIcon,
  leftIconColor = colors.defaultGray70,
  isLoading = false,
  editable = true,
  value,
  placeholder,
  readOnly = false,
  ...input
}: InputLineProps) {
  const field = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => field.current as TextInputInstance);
  const { isUp, progress, move } = useFloatingLabel(Boolean(value), 300);
  const [inputHeight, setInputHeight] = useState(0);
  const isKeyboardVisible = useKeyboardVisible();

  // The label follows a value that the app sets. While the person types, it stays up even when the field gets empty:
  // then only focus and blur move it.
  useEffect(() => {
    if (!isKeyboardVisible) {
      move(Boolean(value));
    }
  }, [value]);

  const canEdit = editable && !isLoading;
  const hasError = Boolean(errorMessage);
  const activeColor = isUp ? labelActiveColor : labelColor;

  return (
    <View style={[styles.container, containerStyle]}>
      <View
        // A press on the label, or on the air around the text, is meant for the field.
        onStartShouldSetResponder={() => canEdit}
        onResponderRelease={() => field.current?.focus()}
        style={[styles.line, hasError && { borderBottomColor: errorColor }]}
      >
        <Animated.Text
          allowFontScaling={false}
          pointerEvents="none"
          style={[
            styles.label,
            {
              color: hasError ? errorColor : activeColor,
              transform: [{ translateY: progress.interpolate(LABEL_SHIFT) }],
            },
            isUp && !readOnly && { bottom: heightAboveLine(inputHeight) },
            !canEdit && styles.notEditable,
            labelStyle,
          ]}
        >
          {label}
        </Animated.Text>
        <TextField
          ref={field}
          accessibilityLabel={label}
          hitSlop={8}
          placeholderTextColor={colors.default10}
          textAlignVertical="center"
          underlineColorAndroid="transparent"
          {...input}
          value={value}
          // Handed on as it is, a false `readOnly` would outrank `editable` on phones.
          editable={canEdit && !readOnly}
          placeholder={isUp || !label ? placeholder : undefined}
          onFocus={() => move(true)}
          onBlur={() => move(Boolean(value))}
          onLayout={(event) => setInputHeight(event.nativeEvent.layout.height)}
          style={[styles.input, hasError && { borderColor: errorColor }, !canEdit && styles.notEditable, style]}
        />
        <View pointerEvents="none" style={styles.end}>
          {isLoading ? <Loader size="small" style={styles.loader} /> : null}
          {leftIcon && !isLoading ? <Icon name={leftIcon} size={12} color={leftIconColor} style={styles.icon} /> : null}
        </View>
      </View>
      {hasError ? (
        <Text
          look="small"
          size="sizeMini"
          accessibilityLiveRegion="polite"
          style={[styles.error, { color: errorColor }]}
        >
          {errorMessage}
        </Text>
      ) : null}
      {description && !hasError ? (
        <Text look="tiny" color="defaultGray20" style={isError && { color: errorColor }}>
          {description}
        </Text>
      ) : null}
    </View>
  );
}

const LABEL_SHIFT = {
  inputRange: Platform.OS === 'android' ? [0, 0.8] : [0, 1],
  outputRange: [14, -4],
  extrapolate: 'clamp' as const,
};

const styles = StyleSheet.create({
  container: { width: '100%', paddingTop: normalizeWidPx(4) },
  line: {
    paddingTop: normalizeWidPx(10),
    marginBottom: normalizeWidPx(10),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray10,
  },
  label: {
    position: 'absolute',
    left: normalizeWidPx(4),
    bottom: normalizeWidPx(22),
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeMiniBody,
  },
  input: {
    marginTop: normalizeWidPx(6),
    paddingLeft: normalizeWidPx(8),
    paddingBottom: normalizeWidPx(6),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeMiniBody,
    lineHeight: normalizeWidPx(14),
  },
  notEditable: { opacity: 0.5 },
  end: { position: 'absolute', right: 0, bottom: 0 },
  loader: { marginBottom: normalizeWidPx(2), marginLeft: normalizeWidPx(16) },
  icon: { marginBottom: normalizeWidPx(4) },
  error: { marginTop: -normalizeWidPx(10) },
});
