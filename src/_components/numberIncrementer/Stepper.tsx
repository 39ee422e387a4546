import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { colors, tipografy } from '@/config/theme';
import { ButtonIcon } from '../buttonIcon';
import { quantityLabel } from './quantityLabel';
import { useHeldSteps } from './useHeldSteps';

type StepperProps = {
  value: number;
  isProductWeighable?: boolean;
  onMinusPress?: () => void;
  onPlusPress?: () => void;
  onLongPressDisabled?: boolean;
  isPlusDimmed?: boolean;
  iconSize: number;
  /** Of both buttons. */
  buttonStyle?: ComponentProps<typeof ButtonIcon>['style'];
  hitSlop?: ComponentProps<typeof ButtonIcon>['hitSlop'];
  textStyle?: StyleProp<TextStyle>;
};

/** Minus, quantity, plus. A repeat that is running ends with it, as when the quantity reaches zero. */
export function Stepper({
  value,
  isProductWeighable = false,
  onMinusPress,
  onPlusPress,
  onLongPressDisabled = false,
  isPlusDimmed = false,
  textStyle,
  buttonStyle,
  ...button
}: StepperProps) {
  const steps = useHeldSteps({ minus: onMinusPress, plus: onPlusPress }, onLongPressDisabled);
  return (
    <>
      <ButtonIcon
        aria-label="Diminuir quantidade"
        icon="remove"
        iconColor={colors.brand20}
        style={buttonStyle}
        {...button}
        {...steps.minus}
      />
      <Text accessibilityLiveRegion="polite" numberOfLines={1} style={[styles.quantity, textStyle]}>
        {quantityLabel(value, isProductWeighable)}
      </Text>
      <ButtonIcon
        aria-label="Aumentar quantidade"
        icon="add"
        iconColor={colors.brand20}
        iconStyle={isPlusDimmed && styles.dimmed}
        style={buttonStyle}
        {...button}
        {...steps.plus}
      />
    </>
  );
}

const styles = StyleSheet.create({
  quantity: {
    fontFamily: tipografy.fontFamilies.montserratBold,
    color: colors.brand20,
  },
  dimmed: { opacity: 0.8 },
});
