import { useEffect, useState } from 'react';
import { Animated, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { heightAboveLine, useFloatingLabel } from '@/_components/inputLine/useFloatingLabel';
import { Text } from '@/_components/text';
import { TextField } from '@/_components/textField';
import { normalizeWidPx } from '@/config/theme';
import { legacyTheme } from './theme';

type InputLineProps = Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur'> & {
  label?: string;
  /** Turns the label and the line red and stands under the line. */
  errorMessage?: string;
  width?: ViewStyle['width'];
};

const { colors, tipografy } = legacyTheme;

export function InputLine({
  label,
  value = '',
  placeholder,
  errorMessage = '',
  editable = true,
  width = '100%',
  ...input
}: InputLineProps) {
  const { isUp, progress, move } = useFloatingLabel(value !== '', 200);
  const [rowHeight, setRowHeight] = useState(0);

  useEffect(() => {
    if (value !== '') {
      move(true);
    }
  }, [value]);

  return (
    <View style={[styles.container, { width }]}>
      <View style={[styles.box, errorMessage !== '' && styles.boxWithError]}>
        <Animated.Text
          allowFontScaling={false}
          pointerEvents="none"
          style={[
            styles.label,
            { bottom: isUp ? heightAboveLine(rowHeight) : normalizeWidPx(25) },
            !editable && styles.notEditable,
            {
              color: errorMessage ? colors.BrandRed : isUp ? colors.Brand : colors.defaultGray70,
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
            style={[styles.input, !editable && styles.notEditable]}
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
  // Room for the raised label, so that it does not touch the error message of the field above.
  container: { paddingTop: normalizeWidPx(12) },
  box: {
    marginVertical: normalizeWidPx(10),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray10,
  },
  boxWithError: { borderBottomColor: colors.BrandRed },
  label: {
    position: 'absolute',
    left: 0,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
  },
  input: {
    width: '100%',
    marginTop: normalizeWidPx(5),
    paddingLeft: 0,
    paddingBottom: normalizeWidPx(5),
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
