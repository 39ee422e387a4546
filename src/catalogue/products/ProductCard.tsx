import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, MARKET_PRODUCT_ITEM_WIDTH, Picture, Tag, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { discountPercentageLabel, moneyLabel } from '@/helpers';
import type { CdnImage, PlaceProduct, ProductTileAnalytics } from '@/records';
import { ImgProdutoThumbMedium, ProductAvatarPlaceThumb } from '@/services/images';
import { ProductItemQuantityIncrementer } from './ProductItemQuantityIncrementer';
import { ProductTagFreeDelivery } from './ProductTagFreeDelivery';

type ProductCardProps = {
  product: PlaceProduct;
  /** From 0. */
  index: number;
  /** Positions count from 1. Without it the tile can't be pressed. */
  onPress?: (product: PlaceProduct, position: number) => void;
  /** Names the place under the picture, in lists that span places. */
  isPlaceInfoVisible?: boolean;
  isIncrementerVisible?: boolean;
  /** Sent to the analytics when the tile's quantity control changes the cart. */
  analytics?: ProductTileAnalytics;
  /** Stands in for the control that changes the cart. */
  CustomProductQuantityIncrementer?: ReactNode;
};

const withBoth = (image: CdnImage | undefined): CdnImage | null => (image?.publicId && image.version ? image : null);

/** A product in a grid or a strip. Tiles of one list are equally high, whatever they have to say. */
export function ProductCard({
  product,
  index,
  onPress,
  isPlaceInfoVisible = false,
  isIncrementerVisible = false,
  analytics,
  CustomProductQuantityIncrementer,
}: ProductCardProps) {
  const { nome, preco, precoAntigo, hasFreeDelivery, isPesavel, place } = product;
  const picture = withBoth(product.imagem);
  const avatar = withBoth(place?.avatar);
  const isOffer = (product.isPromocao || product.isSazonal || product.isFirstPurchase) && Boolean(precoAntigo);
  return (
    <View style={styles.tile}>
      <Touchable disabled={!onPress} onPress={onPress && (() => onPress(product, index + 1))}>
        <View style={styles.picture}>
          <Icon name="shopping-basket" size={normalizeWidPx(36)} color={colors.defaultGray10} />
          {picture && (
            <Picture source={ImgProdutoThumbMedium(picture.publicId, picture.version)} style={styles.photo} />
          )}
          {hasFreeDelivery && (
            <ProductTagFreeDelivery width={normalizeWidPx(32)} height={normalizeWidPx(24)} style={styles.tag} />
          )}
          {!hasFreeDelivery && isOffer && (
            <Tag size="small" style={styles.tag}>
              {discountPercentageLabel(precoAntigo as number, preco)}
            </Tag>
          )}
        </View>
        <View style={[styles.facts, isPlaceInfoVisible && styles.factsWithPlace]}>
          {isPlaceInfoVisible && place && (
            <View style={styles.place}>
              {avatar && (
                <Picture source={ProductAvatarPlaceThumb(avatar.publicId, avatar.version)} style={styles.avatar} />
              )}
              <Text look="tiny" numberOfLines={2} style={styles.placeName}>
                {place.nomeExibicao}
              </Text>
            </View>
          )}
          <Text look="label" face="montserratBold" color="newBrandRed">
            {moneyLabel(preco)}
          </Text>
          {isOffer && !isPesavel && (
            <Text look="tiny" color="defaultGray70" style={styles.struck}>
              {moneyLabel(precoAntigo)}
            </Text>
          )}
          {isPesavel && (
            <Text look="tiny" color="defaultGray70">
              venda por peso
            </Text>
          )}
          <Text look="tiny" numberOfLines={2}>
            {nome}
          </Text>
        </View>
      </Touchable>
      {isIncrementerVisible && (
        <View pointerEvents="box-none" style={CustomProductQuantityIncrementer ? styles.bottom : styles.pill}>
          {CustomProductQuantityIncrementer ?? (
            <ProductItemQuantityIncrementer product={product} analytics={analytics} />
          )}
        </View>
      )}
    </View>
  );
}

const PICTURE_HEIGHT = normalizeWidPx(90);
const FACTS_HEIGHT = normalizeWidPx(80);
const FACTS_WITH_PLACE_HEIGHT = normalizeWidPx(104);

/** For lists, which have to know a tile's height before they draw it. */
export const productCardHeight = (isPlaceInfoVisible: boolean): number =>
  PICTURE_HEIGHT + (isPlaceInfoVisible ? FACTS_WITH_PLACE_HEIGHT : FACTS_HEIGHT);

const styles = StyleSheet.create({
  tile: { width: MARKET_PRODUCT_ITEM_WIDTH },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARKET_PRODUCT_ITEM_WIDTH,
    height: PICTURE_HEIGHT,
    borderRadius: normalizeWidPx(10),
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.lightGrayBg,
    overflow: 'hidden',
  },
  photo: { position: 'absolute', width: '100%', height: '100%' },
  tag: { position: 'absolute', top: normalizeWidPx(6), right: normalizeWidPx(4) },
  facts: { height: FACTS_HEIGHT, paddingTop: normalizeWidPx(4), overflow: 'hidden' },
  factsWithPlace: { height: FACTS_WITH_PLACE_HEIGHT },
  // The avatar is small enough to leave room for "Supermercado" beside it.
  place: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(3), height: normalizeWidPx(28) },
  avatar: {
    width: normalizeWidPx(16),
    height: normalizeWidPx(16),
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.sutil,
  },
  placeName: { flex: 1, lineHeight: normalizeWidPx(12) },
  struck: { textDecorationLine: 'line-through' },
  /** Over the lower edge of the picture. */
  pill: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: PICTURE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  bottom: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
