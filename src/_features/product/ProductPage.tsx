import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardFrame } from '@/_components';
import { ProductCarousel } from '@/catalogue/products/ProductCarousel';
import { ENUM_PRODUCT_VIEW_SOURCE } from '@/catalogue/products/productNavigation';
import { productVariationHasMinimumOptionsChecked } from '@/catalogue/products/productRules';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { stockOf } from '@/helpers/productQuantity';
import type { CartProduct, Id, Variation } from '@/records';
import type { PlaceRef, ProductScreenParams } from '@/services/navigation/routeParams';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { ProductFooterCart, ProductFooterIncrementer, ProductListFooterComponent } from './footers';
import { ProductDetails } from './ProductDetails';
import { ProductImageHighlight } from './ProductImageHighlight';
import { ProductObservationInput } from './ProductObservationInput';
import { ProductQuantityIncrementer } from './ProductQuantityIncrementer';
import { ProductRecommendations } from './ProductRecommendations';
import { calculateProductPrices, startingQuantity } from './prices';
import { ProductModalSelectQuantity } from './quantity/ProductModalSelectQuantity';
import { ProductModalSelectWeight } from './quantity/ProductModalSelectWeight';
import type { LoadedProduct } from './queries/product';
import { registerProductView } from './registerProductView';
import { useUpdateProductOnCart } from './useUpdateProductOnCart';
import { ProductModalVariation } from './variations/ProductModalVariation';
import { ProductVariation } from './variations/ProductVariation';
import { markVariation } from './variations/selection';
import { useProductVariations } from './variations/useProductVariations';

type ProductPageProps = {
  params: ProductScreenParams;
  place: PlaceRef;
  product: LoadedProduct;
  /** The cart's line of this product, or the one that is being changed. */
  line: CartProduct | undefined;
  isEditingProduct: boolean;
};

/** A product that has arrived, with everything that can be decided about it. */
export function ProductPage({ params, place, product, line, isEditingProduct }: ProductPageProps) {
  const { productToBeEdited, isProductSuggested = false } = params;
  const isMarket = place.isUniqueBaseActive === true;
  const isSignedIn = useAppSelector((state) => selectSignedInUsuario(state) !== null);

  const { productVariationsMap, setProductVariationsMap, handleProductOptionToggle } = useProductVariations(
    product,
    productToBeEdited,
  );
  const [productQuantity, setProductQuantity] = useState(() => startingQuantity(product, place, productToBeEdited));
  const [typedNote, setTypedNote] = useState<string>();
  const note = typedNote ?? (isMarket ? line : productToBeEdited)?.observacao ?? '';
  const productPrices = calculateProductPrices(product, productVariationsMap, productQuantity);

  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const [openVariation, setOpenVariation] = useState<Variation>();
  const [isVariationOpen, setIsVariationOpen] = useState(false);

  const registerView = useEffectEvent(() => registerProductView(product, params));
  useEffect(() => registerView(), [product]);

  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const variationTops = useRef(new Map<Id, number>());
  const showMarked = (variation: Variation) => {
    setProductVariationsMap((chosen) => markVariation(chosen, variation));
    const top = variationTops.current.get(variation._id);
    if (top !== undefined) scrollView.current?.scrollTo({ y: top - VARIATION_MARGIN, animated: true });
  };

  const { updateProductOnCart, saveNote } = useUpdateProductOnCart(place, product, params);
  const save = () => {
    const wrong = product.variacoes?.find(
      (one) => !productVariationHasMinimumOptionsChecked(one, productVariationsMap),
    );
    if (wrong) showMarked(wrong);
    else updateProductOnCart({ productVariationsMap, quantidade: productQuantity, observacao: note });
  };

  const pickQuantity = (picked: number) => {
    setProductQuantity(picked);
    setIsPickerOpen(false);
  };
  const picker = { visible: isPickerOpen, selectedQuantity: productQuantity, onClose: () => setIsPickerOpen(false) };

  return (
    <KeyboardFrame enabled={Platform.OS !== 'ios'} style={styles.page}>
      <ScrollView
        ref={scrollView}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <ProductImageHighlight product={product} place={place} />
        <ProductDetails product={product}>
          {isMarket && (
            <ProductQuantityIncrementer product={product} place={place} params={params} productObservation={note} />
          )}
        </ProductDetails>
        {product.variacoes?.map((variation) => (
          <View
            key={variation._id}
            onLayout={({ nativeEvent }) => variationTops.current.set(variation._id, nativeEvent.layout.y)}
          >
            <ProductVariation
              variation={variation}
              productVariationsMap={productVariationsMap}
              handleProductOptionToggle={handleProductOptionToggle}
              toggleVariationModal={(opened) => {
                setOpenVariation(opened);
                setIsVariationOpen(true);
              }}
            />
          </View>
        ))}
        <ProductObservationInput
          value={note}
          onChange={setTypedNote}
          onSettled={isMarket ? (observacao) => saveNote({ productVariationsMap, observacao }) : undefined}
        />
        <ProductListFooterComponent product={product} productPrices={productPrices} productQuantity={productQuantity} />
        {isMarket && !isProductSuggested && <ProductRecommendations product={product} place={place} />}
        {!isProductSuggested && (
          <ProductCarousel
            products={product.suggestedProducts ?? []}
            boldTitle="a galera tá pedindo muito"
            listName="Produtos Sugeridos"
            clickSourceList="PRODUTOS_SUGERIDOS"
            listType={ENUM_PRODUCT_VIEW_SOURCE.SUGESTAO_COMPRA_PRODUTO}
            viewAux={product._id}
            comesFromPlacePage
            place={place}
            isUniqueBaseActive={isMarket}
            navigationMethod="push"
            noPadding
          />
        )}
      </ScrollView>
      {isMarket && isSignedIn && <ProductFooterCart place={place} />}
      {!isMarket && (
        <ProductFooterIncrementer
          place={place}
          product={product}
          productQuantity={productQuantity}
          productPrices={productPrices}
          isEditingProduct={isEditingProduct}
          handleOpenQuantityModal={() => setIsPickerOpen(true)}
          handleAddProduct={save}
        />
      )}
      {product.isPesavel ? (
        <ProductModalSelectWeight
          {...picker}
          product={product}
          productPrice={product.preco}
          isUniqueBaseActive={isMarket}
          onConfirm={pickQuantity}
        />
      ) : (
        <ProductModalSelectQuantity {...picker} stock={stockOf(product)} onSelect={pickQuantity} />
      )}
      <ProductModalVariation
        variation={openVariation}
        visible={isVariationOpen}
        onClose={() => setIsVariationOpen(false)}
        productVariationsMap={productVariationsMap}
        handleProductOptionToggle={handleProductOptionToggle}
      />
    </KeyboardFrame>
  );
}

const VARIATION_MARGIN = 10;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: PAGE_EDGE, paddingBottom: normalizeWidPx(32) },
});
