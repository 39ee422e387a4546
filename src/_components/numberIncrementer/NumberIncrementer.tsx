import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { Button, type ButtonProps, pill } from '../button';
import { Text } from '../text';
import { Stepper } from './Stepper';

type NumberIncrementerProps = Omit<ButtonProps, 'children' | 'textOne' | 'textTwo' | 'leftIcon'> & {
  value?: number;
  onMinusPress?: () => void;
  onPlusPress?: () => void;
  /** The value is a weight in kilograms. */
  isProductWeighable?: boolean;
  /** A held button counts as one press. */
  onLongPressDisabled?: boolean;
};

/** The quantity on a product's own screen. Without one it is a button "adicionar", which calls `onPress`. */
export function NumberIncrementer({
  value,
  onMinusPress,
  onPlusPress,
  isProductWeighable,
  onLongPressDisabled,
  style,
  ...button
}: NumberIncrementerProps) {
  if (!value) {
    return (
      <Button {...button} aria-label="adicionar" style={style}>
        <Text face="montserratBold" color="white">
          adicionar
        </Text>
      </Button>
    );
  }
  if (button.loading) {
    return <Button {...button} colorScheme="white" style={[styles.pill, style]} />;
  }
  return (
    <View style={[pill, styles.pill, styles.steps, style]} testID={button.testID}>
      <Stepper
        value={value}
        isProductWeighable={isProductWeighable}
        onMinusPress={onMinusPress}
        onPlusPress={onPlusPress}
        onLongPressDisabled={onLongPressDisabled}
        iconSize={normalizeWidPx(18)}
        buttonStyle={styles.step}
        textSize="sizeSubTitle"
      />
    </View>
  );
}

const touchArea = normalizeWidPx(48);

const styles = StyleSheet.create({
  pill: { borderWidth: 1, borderColor: colors.defaultGray100, backgroundColor: colors.white },
  steps: { justifyContent: 'space-between' },
  step: { width: touchArea, height: touchArea, alignItems: 'center', justifyContent: 'center' },
});
