import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/config/theme';
import { productWeightLabel } from '@/helpers';
import { ButtonIcon } from '../buttonIcon';
import { Text, type TextSize } from '../text';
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
  textSize: TextSize;
};

/** Minus, quantity, plus. When it leaves the screen, as at a quantity of zero, a held button stops repeating. */
export function Stepper({
  value,
  isProductWeighable = false,
  onMinusPress,
  onPlusPress,
  onLongPressDisabled = false,
  isPlusDimmed = false,
  textSize,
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
      <Text face="montserratBold" size={textSize} color="brand20" accessibilityLiveRegion="polite" numberOfLines={1}>
        {/* Texts write weights with a comma, the controls with a point. */}
        {isProductWeighable ? productWeightLabel(value).replace(',', '.') : value}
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
  dimmed: { opacity: 0.8 },
});
