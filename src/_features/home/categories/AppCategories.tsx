import { StyleSheet, View } from 'react-native';
import { PageWrapper, Picture, Text, Touchable } from '@/_components';
import { CARD_SHADOW, colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import type { AppCategory } from '@/records';
import { ImgPlaceCategoria } from '@/services/images';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { displayedName, handleCategoryPress } from './categoryPress';
import { MovingView, useRippleAnimation } from './useRippleAnimation';

/** All categories that the home's strip scrolls through. */
export function AppCategories() {
  const { categories } = useRouteParams(Routes.appCategories);
  const dispatch = useAppDispatch();
  const animation = useRippleAnimation();
  return (
    <PageWrapper barTitle="Categorias" chevronDirection="left" scrollable contentStyle={styles.content}>
      {categories.map((category, index) => (
        <CategoryCard
          key={category.key}
          category={category}
          animation={animation}
          onPress={() => dispatch(handleCategoryPress(category, index + 1))}
        />
      ))}
    </PageWrapper>
  );
}

type CategoryCardProps = {
  category: AppCategory;
  animation: ReturnType<typeof useRippleAnimation>;
  onPress: () => void;
};

/** The category of the year's review: its name stands in its picture. */
const WITHOUT_NAME = 'RETROSPECTIVA';

function CategoryCard({ category, animation, onPress }: CategoryCardProps) {
  const { animar, imagem, key } = category;
  const hasName = key !== WITHOUT_NAME;
  return (
    <Touchable aria-label={displayedName(category)} onPress={onPress}>
      {animar && <MovingView style={[styles.ripple, animation.ripple]} />}
      <View style={[styles.card, !hasName && styles.centred]}>
        <MovingView style={animar && [hasName && styles.inset, animation.pulse]}>
          <Picture
            source={ImgPlaceCategoria(imagem?.publicId, imagem?.version)}
            contentFit="contain"
            style={[styles.picture, animar && styles.smallPicture]}
          />
        </MovingView>
        {hasName && (
          <Text look="tiny" face="montserratSemiBold" size="sizeMini" numberOfLines={2} style={styles.name}>
            {displayedName(category)}
          </Text>
        )}
      </View>
    </Touchable>
  );
}

const WIDTH = (WIDTH_SCREEN - 32 - 12) / 2;
const HEIGHT = normalizeWidPx(70);
const CORNER = normalizeWidPx(12);

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignContent: 'flex-start',
    rowGap: normalizeWidPx(16),
    paddingHorizontal: 16,
    paddingVertical: normalizeWidPx(20),
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: WIDTH,
    height: HEIGHT,
    borderRadius: CORNER,
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  centred: { justifyContent: 'center' },
  ripple: {
    position: 'absolute',
    top: -1,
    right: -7,
    width: WIDTH + 14,
    height: HEIGHT + 14,
    borderRadius: normalizeWidPx(16),
    backgroundColor: '#cbcbcb',
  },
  inset: { marginLeft: 9 },
  picture: { width: HEIGHT, height: HEIGHT, borderRadius: CORNER },
  smallPicture: { width: HEIGHT - 17, height: HEIGHT - 17 },
  name: {
    flex: 1,
    paddingHorizontal: normalizeWidPx(6),
    textAlign: 'right',
  },
});
