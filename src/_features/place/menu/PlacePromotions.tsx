import { StyleSheet, View } from 'react-native';
import { ENUM_PRODUCT_VIEW_SOURCE, useProductNavigation } from '@/catalogue/products/productNavigation';
import { SectionHeader } from '@/catalogue/SectionHeader';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceProduct, PlaceRecord } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { Produto } from './Produto';

/** So many are shown; the others have a screen of their own. */
export const MOST_PROMOTIONS = 10;

type PlacePromotionsProps = { place: PlaceRecord; products: PlaceProduct[] };

/** The first promotions of a food menu. */
export function PlacePromotions({ place, products }: PlacePromotionsProps) {
  const { navigateToProduct } = useProductNavigation();

  const openPromotion = (product: PlaceProduct, viewPosition: number) => {
    const category = product.produtoCategoria?.[0]?.nome;
    if (category) logFirebaseEvent('click_tarvo_desconto', { brand: product.nome, category, where: 'Loja' });
    navigateToProduct({
      params: {
        place,
        product,
        viewSource: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROFILE,
        viewAux: 'PLACE_PROMOCAO',
        viewPosition,
      },
      location: 'Place',
      positionInList: viewPosition,
      listType: 'Place Categoria',
      listName: 'Promoção',
    });
  };

  return (
    <View style={styles.block}>
      <SectionHeader
        boldTitle="promoção"
        onMorePress={products.length >= MOST_PROMOTIONS ? () => openPromotions(place) : undefined}
        style={styles.title}
      />
      {products.map((product, index) => (
        <Produto
          key={product._id}
          produto={product}
          place={place}
          hasLineAbove={index > 0}
          onPress={() => openPromotion(product, index + 1)}
        />
      ))}
    </View>
  );
}

const openPromotions = (place: PlaceRecord) =>
  navigate(ROOT_ROUTES.MAIN, {
    screen: Routes.productsList,
    params: {
      place,
      products: [],
      list: {
        requestName: 'placePromotionalProducts',
        clickSourceList: 'Place Promoção',
        listType: ENUM_PRODUCT_VIEW_SOURCE.PLACE_PROMOCAO,
        listName: 'Promoção',
      },
      comesFromPlacePage: true,
      isUniqueBaseActive: false,
    },
  });

const styles = StyleSheet.create({
  block: { backgroundColor: colors.white },
  title: { paddingTop: normalizeWidPx(12) },
});
