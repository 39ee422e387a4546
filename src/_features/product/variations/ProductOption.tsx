import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import type { ProductVariationsMap } from '@/catalogue/products/productRules';
import { colors, normalizeWidPx } from '@/config/theme';
import { joined, moneyLabel } from '@/helpers';
import type { Variation, VariationOption } from '@/records';
import { isSingleChoice } from './selection';

export type ToggleOption = (option: VariationOption, variation: Variation) => void;

type ProductOptionProps = {
  variation: Variation;
  option: VariationOption;
  productVariationsMap: ProductVariationsMap;
  onSelect: ToggleOption;
};

/** An option to choose. One that has run out gets no row: it is named below the others. */
export function ProductOption({ variation, option, productVariationsMap, onSelect }: ProductOptionProps) {
  if (option.status === 'EM_FALTA') return null;
  const isSingle = isSingleChoice(variation);
  const isChosen = productVariationsMap[variation._id]?.opcoes[option._id]?.selected === true;
  const price = option.preco > 0 ? `+  ${moneyLabel(option.preco)}` : '';
  return (
    <Touchable
      accessibilityRole={isSingle ? 'radio' : 'checkbox'}
      aria-checked={isChosen}
      aria-label={joined(' ', option.nome, price)}
      disabled={option.status !== 'ATIVO'}
      onPress={() => onSelect(option, variation)}
      style={[styles.row, option.status !== 'ATIVO' && styles.lacking]}
    >
      <View style={styles.texts}>
        <Text>{option.nome}</Text>
        {price !== '' && (
          <Text look="label" color="midGreen">
            {price}
          </Text>
        )}
      </View>
      <View style={[styles.mark, isSingle && styles.round, isChosen && !isSingle && styles.ticked]}>
        {isChosen &&
          (isSingle ? <View style={styles.dot} /> : <Icon name="check" size={MARK * 0.7} color={colors.white} />)}
      </View>
    </Touchable>
  );
}

const MARK = normalizeWidPx(22);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: 48,
    paddingVertical: normalizeWidPx(8),
    borderBottomWidth: 1,
    borderColor: colors.defaultGray90,
  },
  lacking: { opacity: 0.6 },
  texts: { flex: 1, gap: normalizeWidPx(2) },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARK,
    height: MARK,
    borderWidth: 1,
    borderColor: colors.brownGray,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
  round: { borderRadius: MARK / 2 },
  ticked: { borderColor: colors.brand20, backgroundColor: colors.brand20 },
  dot: { width: MARK * 0.6, height: MARK * 0.6, borderRadius: MARK * 0.3, backgroundColor: colors.brand20 },
});
