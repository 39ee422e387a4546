import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { joined } from '@/helpers';
import { Text } from '../text';
import { Touchable } from '../touchable';
import { type ButtonColorScheme, colorSchemes } from './colorSchemes';
import { pill } from './shape';

export type ButtonProps = {
  colorScheme?: ButtonColorScheme;
  /** First part of the label, in bold. */
  textOne?: string;
  /** Second part of the label, in regular. */
  textTwo?: string;
  leftIcon?: ReactElement;
  /** Drawn in place of icon and label. */
  children?: ReactNode;
  disabled?: boolean;
  /** A spinner takes the content's place, and presses are ignored. */
  loading?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  'aria-label'?: string;
};

export function Button({
  colorScheme = 'purple',
  textOne,
  textTwo,
  leftIcon,
  children,
  disabled = false,
  loading = false,
  onPress,
  style,
  testID,
  'aria-label': label = joined(' ', textOne, textTwo) || undefined,
}: ButtonProps) {
  const { color, ...shape } = colorSchemes[colorScheme];
  return (
    <Touchable
      aria-label={label ?? (loading ? 'Carregando' : undefined)}
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={onPress}
      style={[pill, shape, disabled && styles.disabled, style]}
      testID={testID}
    >
      {loading ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        (children ?? (
          <View style={styles.content}>
            {leftIcon}
            <Text style={[styles.label, { color }]}>
              <Text face="montserratBold">{textOne}</Text>
              {textTwo ? ` ${textTwo}` : null}
            </Text>
          </View>
        ))
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  disabled: { backgroundColor: colors.defaultGray20 },
  content: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(8),
    paddingHorizontal: normalizeWidPx(12),
  },
  label: {
    flexShrink: 1,
    textAlign: 'center',
  },
});
