import { useMemo, useRef } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import { Picture, Touchable } from '@/_components';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { colors, normalizeWidPx } from '@/config/theme';
import { ImgBanner } from '@/services/images';
import { useAppSelector } from '@/store';
import type { HomeBanner } from '@/store/slices/banners';
import { layoutOfBanners } from './bannerLayout';
import { leadOfVerticalBanner, useHandleBannerPress } from './bannerPress';
import { DotsPagination } from './DotsPagination';
import { useHandleBannerAutoPlaySlider } from './useHandleBannerAutoPlaySlider';

type BannersVerticalImgListProps = { placesLength: number };

/** Portrait banners, which move on by themselves. */
export function BannersVerticalImgList({ placesLength }: BannersVerticalImgListProps) {
  const all = useAppSelector(({ banners }) => banners.locationBanners);
  // Keeps the same list until the banners change: a new one would start the carousel anew.
  const list = useMemo(() => all.filter(({ imagemVertical }) => imagemVertical), [all]);
  const flatListRef = useRef<FlatListInstance>(null);
  const slider = useHandleBannerAutoPlaySlider({ flatListRef, list });
  const { handleBannerPress, basicDataSheet } = useHandleBannerPress(leadOfVerticalBanner);
  if (list.length === 0 || placesLength === 0) return null;

  return (
    <View>
      <FlatList
        ref={flatListRef}
        horizontal
        pagingEnabled
        snapToInterval={STEP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        data={list}
        keyExtractor={({ _id }) => _id}
        initialNumToRender={list.length}
        renderItem={({ item, index }) => (
          <VerticalBanner banner={item} onPress={() => handleBannerPress(item, index + 1)} />
        )}
        getItemLayout={layoutOfBanners(list, STEP)}
        viewabilityConfigCallbackPairs={slider.viewabilityConfigCallbackPairs}
        onScrollBeginDrag={slider.stopAutoPlaySlider}
        onMomentumScrollBegin={slider.stopAutoPlaySlider}
        onScrollEndDrag={slider.restartAutoPlaySlider}
        onMomentumScrollEnd={slider.restartAutoPlaySlider}
        contentContainerStyle={[styles.banners, list.length === 1 && styles.single]}
      />
      <DotsPagination numberOfDots={list.length} activeDot={slider.activeDot} style={styles.dots} />
      <DadosBasicosScreen {...basicDataSheet} />
    </View>
  );
}

function VerticalBanner({ banner, onPress }: { banner: HomeBanner; onPress: () => void }) {
  const { isAtivo, imagemVertical, titulo } = banner;
  if (!isAtivo) return null;
  return (
    <Touchable activeOpacity={0.8} aria-label={titulo} onPress={onPress} style={styles.banner}>
      <Picture
        source={ImgBanner(imagemVertical?.publicId, imagemVertical?.version)}
        contentFit="contain"
        style={styles.picture}
      />
    </Touchable>
  );
}

const WIDTH = normalizeWidPx(140);
const HEIGHT = normalizeWidPx(210);
const GAP = normalizeWidPx(8);
const STEP = WIDTH + 2 * GAP;

const styles = StyleSheet.create({
  banners: { paddingTop: normalizeWidPx(16), paddingRight: normalizeWidPx(10), paddingBottom: normalizeWidPx(10) },
  single: { flexGrow: 1, justifyContent: 'center' },
  banner: {
    width: WIDTH,
    height: HEIGHT,
    marginHorizontal: GAP,
    borderRadius: normalizeWidPx(8),
    backgroundColor: colors.sutil,
    overflow: 'hidden',
  },
  picture: { width: WIDTH, height: HEIGHT },
  dots: { marginTop: normalizeWidPx(7) },
});
