import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { productVariationDescription } from '@/catalogue/products/productRules';
import { colors, normalizeWidPx } from '@/config/theme';
import type { Variation, VariationOption } from '@/records';

/** How many options may be chosen. */
export const VariationRule = ({ variation, isMarked = false }: { variation: Variation; isMarked?: boolean }) => (
  <Text look="small" color={isMarked ? 'newBrandRed' : 'defaultGray70'}>
    {productVariationDescription(variation.escolhaMin, variation.escolhaMax, variation.opcoes.length)}
  </Text>
);

/** Says that a choice is required. Draws nothing for a variation that may be left out. */
export function RequiredTag({ variation, isMarked = false, label }: RequiredTagProps) {
  if (variation.escolhaMin <= 0) return null;
  return (
    <Text look="tiny" face="montserratBold" color="white" style={[styles.tag, isMarked && styles.marked]}>
      {label}
    </Text>
  );
}

type RequiredTagProps = { variation: Variation; isMarked?: boolean; label: string };

/** Names what can't be chosen today. */
export function ProductVariationLackingOptions({ options }: { options: VariationOption[] }) {
  const lacking = options.filter(({ status }) => status !== 'ATIVO');
  if (lacking.length === 0) return null;
  return (
    <Text look="small" style={styles.lacking}>
      <Text color="newBrandRed" face="montserratSemiBold">
        Em Falta:
      </Text>{' '}
      {lacking.map(({ nome }) => nome).join(', ')}
    </Text>
  );
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: normalizeWidPx(8),
    lineHeight: normalizeWidPx(20),
    borderRadius: normalizeWidPx(10),
    overflow: 'hidden',
    backgroundColor: colors.brand20,
  },
  marked: { backgroundColor: colors.newBrandRed },
  lacking: { marginTop: normalizeWidPx(10) },
});
