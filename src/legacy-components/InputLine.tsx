import { useEffect, useState } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/_components/text';
import { normalizeWidPx } from '@/config/theme';
import { TextField } from './TextField';
import { legacyTheme } from './theme';
import { heightAboveLine, useFloatingLabel } from './useFloatingLabel';

type InputLineProps = Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur'> & {
  label?: string;
  /** Turns the label and the line red and stands under the line. */
  errorMessage?: string;
  labelColor?: string;
  labelActiveColor?: string;
  width?: ViewStyle['width'];
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

const { colors, tipografy } = legacyTheme;

export function InputLine({
  label,
  value = '',
  placeholder,
  errorMessage = '',
  labelColor = colors.defaultGray70,
  labelActiveColor = colors.Brand,
  editable = true,
  width = '100%',
  containerStyle,
  inputStyle,
  labelStyle,
  ...input
}: InputLineProps) {
  const { isUp, progress, move } = useFloatingLabel(value !== '', 200);
  const [rowHeight, setRowHeight] = useState(0);

  useEffect(() => {
    if (value !== '') {
      move(true);
    }
  }, [value]);

  const activeColor = isUp ? labelActiveColor : labelColor;

  return (
    <View style={[styles.container, { width }]}>
      <View style={[styles.box, errorMessage !== '' && styles.boxWithError, containerStyle]}>
        <Animated.Text
          pointerEvents="none"
          style={[
            styles.label,
            { bottom: isUp ? heightAboveLine(rowHeight) : normalizeWidPx(25) },
            !editable && styles.notEditable,
            labelStyle,
            {
              color: errorMessage === '' ? activeColor : colors.BrandRed,
              fontSize: isUp ? tipografy.sizeMini : tipografy.sizeSmallBody,
              transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [14, 0] }) }],
            },
          ]}
        >
          {label}
        </Animated.Text>
        <View onLayout={(event) => setRowHeight(event.nativeEvent.layout.height)}>
          <TextField
            accessibilityLabel={label}
            hitSlop={10}
            placeholderTextColor={colors.default10}
            textAlignVertical="center"
            underlineColorAndroid="transparent"
            {...input}
            value={value}
            editable={editable}
            placeholder={isUp || !label ? placeholder : undefined}
            onFocus={() => move(true)}
            onBlur={() => {
              if (value === '') {
                move(false);
              }
            }}
            style={[styles.input, !editable && styles.notEditable, inputStyle]}
          />
        </View>
      </View>
      <Text look="small" size="sizeMini" accessibilityLiveRegion="polite" style={styles.error}>
        {errorMessage}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps a raised label clear of the error of the field above.
  container: { paddingTop: normalizeWidPx(12) },
  box: {
    marginVertical: normalizeWidPx(10),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray10,
  },
  boxWithError: { borderBottomColor: colors.BrandRed },
  label: {
    position: 'absolute',
    left: normalizeWidPx(15),
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
  },
  input: {
    width: '100%',
    marginTop: normalizeWidPx(5),
    paddingLeft: normalizeWidPx(15),
    paddingBottom: Platform.OS === 'android' ? undefined : normalizeWidPx(5),
    color: colors.black,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontWeight: 'normal',
  },
  notEditable: { opacity: 0.5 },
  error: {
    color: colors.BrandRed,
    minHeight: tipografy.sizeMini * 1.3,
    marginTop: -normalizeWidPx(10),
  },
});
