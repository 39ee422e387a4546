import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { AppCategory } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { ImgPlaceCategoria } from '@/services/images';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { SidewaysStrip, StripSkeleton } from '../header/SidewaysStrip';
import { displayedName, handleCategoryPress } from './categoryPress';
import { MovingView, useRippleAnimation } from './useRippleAnimation';

export function AppCategoriesCarousel() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector(({ places }) => places.placesCategoriasList);
  const isLoading = useAppSelector(({ places }) => places.placesCategoriasLoading);
  const animation = useRippleAnimation();

  const handleSeeAllCategoriesPress = () => {
    navigate(Routes.appCategories, { categories });
    AnalyticsAdapter.registerEventOnDatabase('CLICK_SEE_ALL_APP_CATEGORIES');
  };

  if (categories.length === 0) {
    return isLoading ? <StripSkeleton nameHeight={CATEGORY_NAME_HEIGHT} /> : null;
  }
  return (
    <SidewaysStrip>
      <Touchable onPress={handleSeeAllCategoriesPress} style={styles.seeAll}>
        <View style={styles.seeAllBox}>
          <Icon set="fontAwesome" name="bars" size={normalizeWidPx(26)} color={colors.brand20} />
        </View>
        <Text look="tiny" style={styles.seeAllText}>
          ver tudo
        </Text>
      </Touchable>
      {categories.map((category, index) => (
        <CategoryTile
          key={category.key}
          category={category}
          animation={animation}
          onPress={() => dispatch(handleCategoryPress(category, index + 1))}
        />
      ))}
    </SidewaysStrip>
  );
}

const CATEGORY_SIZE = normalizeWidPx(70);
export const CATEGORY_NAME_HEIGHT = normalizeWidPx(18);

type CategoryTileProps = {
  category: AppCategory;
  animation: ReturnType<typeof useRippleAnimation>;
  onPress: () => void;
};

function CategoryTile({ category, animation, onPress }: CategoryTileProps) {
  const { animar, imagem } = category;
  const picture = (
    <Picture
      source={ImgPlaceCategoria(imagem?.publicId, imagem?.version)}
      contentFit="contain"
      style={animar ? styles.smallPicture : styles.picture}
    />
  );
  return (
    <Touchable onPress={onPress} style={styles.tile}>
      {animar && <MovingView style={[styles.ripple, animation.ripple]} />}
      <View style={styles.box}>
        {animar ? <MovingView style={[styles.frame, animation.pulse]}>{picture}</MovingView> : picture}
      </View>
      <Text look="tiny" numberOfLines={1} style={styles.name}>
        {displayedName(category)}
      </Text>
    </Touchable>
  );
}

const FRAME = normalizeWidPx(60);
const NAME_WIDTH = 7.8 * tipografy.sizeSuperMini;
/** On the smallest phones the names need more room than the pictures. */
const ROOM_FOR_NAME = (NAME_WIDTH - normalizeWidPx(78)) / 2;

const styles = StyleSheet.create({
  seeAll: { alignItems: 'center', width: normalizeWidPx(50) },
  seeAllBox: { justifyContent: 'center', height: CATEGORY_SIZE },
  seeAllText: {
    lineHeight: CATEGORY_NAME_HEIGHT,
  },
  tile: { alignItems: 'center', width: CATEGORY_SIZE, marginHorizontal: ROOM_FOR_NAME },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CATEGORY_SIZE,
    height: CATEGORY_SIZE,
    borderRadius: normalizeWidPx(16),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.defaultGray10,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: FRAME,
    height: FRAME,
    borderRadius: normalizeWidPx(14),
  },
  smallPicture: { width: normalizeWidPx(50), height: normalizeWidPx(50), borderRadius: normalizeWidPx(12) },
  ripple: {
    position: 'absolute',
    top: 4,
    right: -2,
    width: normalizeWidPx(82),
    height: normalizeWidPx(82),
    borderRadius: normalizeWidPx(20),
    backgroundColor: '#cbcbcb',
  },
  name: {
    // "Restaurantes" is as wide as its tile, and on some phones a hair wider.
    width: NAME_WIDTH,
    maxWidth: NAME_WIDTH,
    height: CATEGORY_NAME_HEIGHT,
    lineHeight: CATEGORY_NAME_HEIGHT,
    textAlign: 'center',
  },
});
