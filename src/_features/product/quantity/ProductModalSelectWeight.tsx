import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import type { PlaceProduct, Reais } from '@/records';
import { PickerCard } from './PickerCard';
import { weightText } from './weightText';

type ProductModalSelectWeightProps = {
  visible: boolean;
  product: Pick<PlaceProduct, 'multipleForSaleInGram'>;
  /** Of one kilogram. */
  productPrice: Reais;
  isUniqueBaseActive: boolean;
  /**
   * Kilograms to start from. Afterwards the picker keeps the weight on show, even when it is closed without an answer.
   */
  selectedQuantity: number;
  onClose: () => void;
  onConfirm: (kilograms: number) => void;
};

const inHundredths = (value: number): number => Math.round(Number((value * 100).toFixed(6))) / 100;

export function ProductModalSelectWeight({
  visible,
  product,
  productPrice,
  isUniqueBaseActive,
  selectedQuantity,
  onClose,
  onConfirm,
}: ProductModalSelectWeightProps) {
  const [weight, setWeight] = useState(() => inHundredths(selectedQuantity));
  const step = (isUniqueBaseActive && product.multipleForSaleInGram) || 100;
  const steps = [step, 5 * step, 10 * step];

  const change = (grams: number) => {
    const next = inHundredths(weight + grams / 1000);
    if (next > 0) setWeight(next);
  };
  return (
    <PickerCard visible={visible} onClose={onClose}>
      <View style={styles.row}>
        <Figure label="Valor do Kilo" value={moneyLabel(productPrice)} />
        <Figure label="Valor total" value={moneyLabel(inHundredths(productPrice * weight))} />
      </View>
      <Figure label="Quantidade selecionada" value={weightText(weight)} />
      <View style={[styles.row, styles.steps]}>
        {steps.map((grams) => (
          <Step key={grams} label={`+${grams}g`} testID={`positive-multiple-${grams}`} onPress={() => change(grams)} />
        ))}
      </View>
      <View style={[styles.row, styles.steps]}>
        {steps.map((grams) => (
          <Step
            key={grams}
            isRemoving
            label={`-${grams}g`}
            disabled={weight <= grams / 1000}
            testID={`negative-multiple-${grams}`}
            onPress={() => change(-grams)}
          />
        ))}
      </View>
      <Touchable onPress={() => onConfirm(weight)} style={styles.confirm}>
        <Text face="montserratBold" size="sizeTitle01" color="midGreen">
          Confirmar
        </Text>
      </Touchable>
    </PickerCard>
  );
}

const Figure = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.figure}>
    <Text look="small">{label}</Text>
    <Text look="name" face="montserratBold" aria-live="polite">
      {value}
    </Text>
  </View>
);

type StepProps = { label: string; testID: string; isRemoving?: boolean; disabled?: boolean; onPress: () => void };

const Step = ({ label, isRemoving = false, disabled = false, ...button }: StepProps) => (
  <Touchable disabled={disabled} style={styles.step} {...button}>
    <Text
      look="label"
      face="montserratBold"
      color={isRemoving ? 'newBrandRed' : 'midGreen'}
      style={disabled && styles.disabled}
    >
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  figure: { alignItems: 'center', gap: normalizeWidPx(2), paddingTop: normalizeWidPx(14) },
  steps: { marginTop: normalizeWidPx(12), marginHorizontal: normalizeWidPx(10) },
  step: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderBottomWidth: 1,
    borderColor: colors.defaultGray90,
  },
  disabled: { opacity: 0.3 },
  confirm: {
    alignItems: 'center',
    justifyContent: 'center',
    height: touchHeight(48),
    marginTop: normalizeWidPx(10),
  },
});
