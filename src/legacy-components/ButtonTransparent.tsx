import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/_components/text';
import { colors } from '@/config/theme';
import { Touchable } from './Touchable';

type ButtonTransparentProps = {
  text?: string;
  /** Drawn in place of `text`. */
  children?: ReactNode;
  textAlign?: 'left' | 'center' | 'right';
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function ButtonTransparent({
  text,
  children,
  textAlign = 'left',
  onPress,
  disabled = false,
  style,
}: ButtonTransparentProps) {
  return (
    <Touchable disabled={disabled} hitSlop={4} onPress={onPress} style={[styles.button, style]}>
      {children ?? (
        <Text look="name" size="sizeBody" color="brand20" style={[styles.text, { textAlign }]}>
          {text}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    backgroundColor: colors.transparent,
  },
  text: { flex: 1 },
});
