import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon, Picture, Tag } from '@/_components';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { useGivesCashback } from '@/catalogue/useGivesCashback';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { discountPercentageLabel } from '@/helpers';
import type { PlaceRef } from '@/services/navigation/routeParams';
import type { LoadedProduct } from './queries/product';

/** A picture at least this much wider than high fills the box; any other would lose its upper and lower edge. */
const WIDE = 1.3;

function usePictureFit(address: string): 'cover' | 'contain' {
  const [fit, setFit] = useState<'cover' | 'contain'>('contain');
  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    Image.getSize(
      address,
      (width, height) => isWanted && width / height >= WIDE && setFit('cover'),
      () => {
        // A picture of unknown size is shown whole.
      },
    );
    return () => {
      isWanted = false;
    };
  }, [address]);
  return fit;
}

type ProductImageHighlightProps = { product: LoadedProduct; place: PlaceRef };

export function ProductImageHighlight({ product, place }: ProductImageHighlightProps) {
  const { productImageURI, cashback, isPromocao, precoAntigo, preco } = product;
  const hasCashback = useGivesCashback(place) && cashback?.active;
  const contentFit = usePictureFit(productImageURI);
  return (
    <View style={styles.box}>
      <Icon name="shopping-basket" size={normalizeWidPx(72)} color={colors.defaultGray10} />
      {productImageURI !== '' && (
        <>
          {contentFit === 'contain' && <Picture source={productImageURI} blurRadius={BLUR} style={styles.backdrop} />}
          <Picture source={productImageURI} contentFit={contentFit} priority="high" style={styles.photo} />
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

const WIDTH = WIDTH_SCREEN - normalizeWidPx(36);
const HEIGHT = normalizeWidPx(220);
const BLUR = normalizeWidPx(24);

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
  /** Fills the box beside a picture that is shown whole; its edges, where it fades, lie outside. */
  backdrop: { position: 'absolute', width: WIDTH + 4 * BLUR, height: HEIGHT + 4 * BLUR },
  cashback: { position: 'absolute', top: normalizeWidPx(10), left: normalizeWidPx(15) },
  discount: { position: 'absolute', top: normalizeWidPx(10), right: normalizeWidPx(15) },
});
