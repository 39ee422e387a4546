import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { type ProductVariationsMap, selectedOptions } from '@/catalogue/products/productRules';
import { colors, normalizeWidPx } from '@/config/theme';
import { capitalizeFirstLetter } from '@/helpers';
import type { Variation } from '@/records';
import { ProductOption, type ToggleOption } from './ProductOption';
import { ProductVariationLackingOptions, RequiredTag, VariationRule } from './VariationFacts';

/** More options than this are chosen in a dialog of their own. */
const MOST_ON_SCREEN = 10;
const NAMED_IN_PREVIEW = 7;

type ProductVariationProps = {
  variation: Variation;
  productVariationsMap: ProductVariationsMap;
  handleProductOptionToggle: ToggleOption;
  /** Opens the dialog with all options. */
  toggleVariationModal: (variation: Variation) => void;
};

/** One thing to decide about a product: its rule, and its options. */
export function ProductVariation({
  variation,
  productVariationsMap,
  handleProductOptionToggle,
  toggleVariationModal,
}: ProductVariationProps) {
  const { opcoes } = variation;
  const isLong = opcoes.length > MOST_ON_SCREEN;
  const isMarked = productVariationsMap[variation._id]?.error === true;
  const rows = isLong ? selectedOptions(variation, productVariationsMap) : opcoes;
  const openDialog = () => toggleVariationModal(variation);
  const header = (
    <>
      <View style={styles.title}>
        <Text role="heading" look="name" face="montserratBold" numberOfLines={2} style={styles.name}>
          {capitalizeFirstLetter(variation.nome)}
        </Text>
        <RequiredTag variation={variation} isMarked={isMarked} label="obrigatório" />
      </View>
      <VariationRule variation={variation} isMarked={isMarked} />
    </>
  );
  return (
    <View style={styles.variation}>
      {isLong ? <Touchable onPress={openDialog}>{header}</Touchable> : header}
      {rows.map(
        (option) =>
          option.status === 'ATIVO' && (
            <ProductOption
              key={option._id}
              variation={variation}
              option={option}
              productVariationsMap={productVariationsMap}
              onSelect={handleProductOptionToggle}
            />
          ),
      )}
      {isLong ? (
        <Touchable aria-label={`Ver opções de ${variation.nome}`} onPress={openDialog} style={styles.preview}>
          <Text look="small" style={styles.name}>
            {opcoes
              .slice(0, NAMED_IN_PREVIEW)
              .map(({ nome }) => nome)
              .join(', ')}
            ...
          </Text>
          <Icon name="chevron-right" size={normalizeWidPx(24)} color={colors.brand20} />
        </Touchable>
      ) : (
        <ProductVariationLackingOptions options={opcoes} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  variation: { paddingTop: normalizeWidPx(24) },
  title: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10) },
  name: { flex: 1 },
  preview: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    minHeight: 48,
    paddingVertical: normalizeWidPx(10),
  },
});
