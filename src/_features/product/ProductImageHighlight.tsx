import { Fragment, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon, Picture, Tag } from '@/_components';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { useGivesCashback } from '@/catalogue/useGivesCashback';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { discountPercentageLabel } from '@/helpers';
import type { PlaceRef } from '@/services/navigation/routeParams';
import type { LoadedProduct } from './queries/product';

/** Width by height. A wider picture fills the box; any other is shown whole, since it would lose its top and bottom. */
const WIDE = 1.3;

/** Width by height; unknown until it is loaded. */
function usePictureRatio(address: string): number | undefined {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    Image.getSize(
      address,
      (width, height) => isWanted && setRatio(width / height),
      () => {
        // A picture of unknown size is shown whole.
      },
    );
    return () => {
      isWanted = false;
    };
  }, [address]);
  return ratio;
}

type ProductImageHighlightProps = { product: LoadedProduct; place: PlaceRef };

export function ProductImageHighlight({ product, place }: ProductImageHighlightProps) {
  const { productImageURI, cashback, isPromocao, precoAntigo, preco } = product;
  const hasCashback = useGivesCashback(place) && cashback?.active;
  const ratio = usePictureRatio(productImageURI);
  const isWide = ratio !== undefined && ratio >= WIDE;
  return (
    <View style={styles.box}>
      <Icon name="shopping-basket" size={normalizeWidPx(72)} color={colors.defaultGray10} />
      {productImageURI !== '' && (
        <>
          {ratio !== undefined && !isWide && <Reflections source={productImageURI} photoWidth={HEIGHT * ratio} />}
          <Picture
            source={productImageURI}
            contentFit={isWide ? 'cover' : 'contain'}
            priority="high"
            style={styles.photo}
          />
        </>
      )}
      {hasCashback && (
        <View role="img" aria-label="Dá cashback" style={styles.cashback}>
          <CashbackBadge size={normalizeWidPx(32)} />
        </View>
      )}
      {isPromocao && Boolean(precoAntigo) && (
        <Tag size="big" style={styles.discount}>
          {discountPercentageLabel(precoAntigo as number, preco)}
        </Tag>
      )}
    </View>
  );
}

type ReflectionsProps = { source: string; photoWidth: number };

/**
 * The mirror images at both sides of a picture that is shown whole: they fill the box, so that it seems to have no
 * edge. They are blurred and three times as wide, since one dish would look like three. At the seam, where the blur
 * fades out, a sharp copy shows from beneath.
 */
function Reflections({ source, photoWidth }: ReflectionsProps) {
  // What is free at each side, and one point beneath the photo, so that no line shows between the two.
  const room = (WIDTH - photoWidth) / 2 + 1;
  // The mirror image of a narrow photo is stretched to the edge of the box.
  const width = Math.max(photoWidth, room);
  // `scaleX` widens the image from its middle, by its own width to either side.
  const seam = WIDTH - room + width;
  return [{ right: seam }, { left: seam }].map((place, side) => (
    <Fragment key={side}>
      <Picture source={source} contentFit="fill" style={[styles.reflection, { width }, place]} />
      <Picture source={source} contentFit="fill" blurRadius={BLUR} style={[styles.reflection, { width }, place]} />
    </Fragment>
  ));
}

const WIDTH = WIDTH_SCREEN - normalizeWidPx(36);
const HEIGHT = normalizeWidPx(220);
const BLUR = normalizeWidPx(12);

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: WIDTH,
    height: HEIGHT,
    borderRadius: normalizeWidPx(35),
    backgroundColor: colors.lightGrayBg,
    overflow: 'hidden',
  },
  photo: { position: 'absolute', width: '100%', height: '100%' },
  reflection: { position: 'absolute', height: HEIGHT, transform: [{ scaleX: -3 }] },
  cashback: { position: 'absolute', top: normalizeWidPx(10), left: normalizeWidPx(15) },
  discount: { position: 'absolute', top: normalizeWidPx(10), right: normalizeWidPx(15) },
});
