import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { Button, ModalWindow, PageWrapper, Text } from '@/_components';
import {
  formatSelectedOptionLabel,
  type ProductVariationsMap,
  selectedOptions,
} from '@/catalogue/products/productRules';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { labelTipoCalculo } from '@/helpers';
import type { Variation } from '@/records';
import { ProductOption, type ToggleOption } from './ProductOption';
import { ProductVariationLackingOptions, RequiredTag, VariationRule } from './VariationFacts';

type ProductModalVariationProps = {
  variation: Variation | undefined;
  visible: boolean;
  onClose: () => void;
  productVariationsMap: ProductVariationsMap;
  handleProductOptionToggle: ToggleOption;
};

/** All options of a variation that has too many of them for the product's screen. Presses count at once. */
export function ProductModalVariation({
  variation,
  visible,
  onClose,
  productVariationsMap,
  handleProductOptionToggle,
}: ProductModalVariationProps) {
  if (!variation) return null;
  return (
    <ModalWindow visible={visible} onRequestClose={onClose} aria-label={variation.nome}>
      <PageWrapper barTitle={variation.nome} chevronDirection="down" onChevronPress={onClose}>
        <FlatList
          data={variation.opcoes}
          extraData={productVariationsMap}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => (
            <ProductOption
              variation={variation}
              option={item}
              productVariationsMap={productVariationsMap}
              onSelect={handleProductOptionToggle}
            />
          )}
          ListHeaderComponent={
            <View style={styles.facts}>
              <VariationRule variation={variation} />
              <RequiredTag variation={variation} label="Obrigatório" />
            </View>
          }
          ListFooterComponent={<ProductVariationLackingOptions options={variation.opcoes} />}
          contentContainerStyle={styles.list}
        />
        <View style={styles.footer}>
          <ProductModalVariationSelectedOptions variation={variation} productVariationsMap={productVariationsMap} />
          <Button textOne="concluir" onPress={onClose} />
        </View>
      </PageWrapper>
    </ModalWindow>
  );
}

type SelectedOptionsProps = Pick<ProductModalVariationProps, 'productVariationsMap'> & { variation: Variation };

function ProductModalVariationSelectedOptions({ variation, productVariationsMap }: SelectedOptionsProps) {
  const chosen = selectedOptions(variation, productVariationsMap);
  if (chosen.length === 0) return null;
  const isPriced = chosen.some(({ preco }) => preco > 0);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.toEdge}
      contentContainerStyle={styles.strip}
    >
      <Text look="small">
        {isPriced && (
          <Text face="montserratBold">
            {labelTipoCalculo(variation.tipoCalculo)}: ({chosen.length}){' '}
          </Text>
        )}
        {chosen.map((option, index) => formatSelectedOptionLabel(option, index === chosen.length - 1)).join('')}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  facts: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: normalizeWidPx(12),
  },
  list: { paddingHorizontal: PAGE_EDGE, paddingBottom: normalizeWidPx(24) },
  footer: {
    gap: normalizeWidPx(10),
    padding: PAGE_EDGE,
    borderTopWidth: 1,
    borderColor: colors.defaultGray90,
  },
  toEdge: { flexGrow: 0, marginHorizontal: -PAGE_EDGE },
  strip: { paddingHorizontal: PAGE_EDGE },
});
