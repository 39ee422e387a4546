import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/_components/text';
import { Touchable } from '@/_components/touchable';
import { colors } from '@/config/theme';

type ButtonTransparentProps = {
  text?: string;
  /** Drawn in place of `text`. */
  children?: ReactNode;
  textAlign?: 'left' | 'center' | 'right';
  onPress?: () => void;
};

export function ButtonTransparent({ text, children, textAlign = 'left', onPress }: ButtonTransparentProps) {
  return (
    <Touchable hitSlop={4} onPress={onPress} style={styles.button}>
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
