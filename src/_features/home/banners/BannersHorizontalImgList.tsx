import { useState } from 'react';
import { FlatList, Image, type ListViewToken, Platform, StyleSheet, View } from 'react-native';
import { DotsPagination, Picture, Touchable } from '@/_components';
import { DadosBasicosScreen } from '@/_features/basicData/DadosBasicosScreen';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { ImgWideBanner, WIDE_BANNER_RATIO } from '@/services/images';
import { useAppSelector } from '@/store';
import type { HomeBanner } from '@/store/slices/banners';
import { layoutOfBanners } from './bannerLayout';
import { leadOfHorizontalBanner, useHandleBannerPress } from './bannerPress';

export type BannersHorizontalImgListProps = {
  placesLength: number;
  setModalCashbackCarouselIsVisible: (isVisible: boolean) => void;
};

/** Banners as wide as the screen. */
export function BannersHorizontalImgList({
  placesLength,
  setModalCashbackCarouselIsVisible,
}: BannersHorizontalImgListProps) {
  const banners = useAppSelector((state) => state.banners.locationBanners);
  const { handleBannerPress, basicDataSheet } = useHandleBannerPress(
    leadOfHorizontalBanner(() => setModalCashbackCarouselIsVisible(true)),
  );
  const [activeDot, setActiveDot] = useState(0);
  // `FlatList` throws when it gets other pairs while it is on show.
  const [viewabilityConfigCallbackPairs] = useState(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: 80 },
      onViewableItemsChanged({ viewableItems: [first] }: { viewableItems: ListViewToken[] }) {
        if (typeof first?.index === 'number') setActiveDot(first.index);
      },
    },
  ]);
  if (banners.length === 0 || placesLength === 0) return null;

  return (
    <View>
      <FlatList
        horizontal
        pagingEnabled
        snapToAlignment="center"
        snapToInterval={WIDTH_SCREEN - (Platform.OS === 'ios' ? 10 : 15)}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        data={banners}
        keyExtractor={({ _id }) => _id}
        initialNumToRender={2}
        getItemLayout={layoutOfBanners(banners, WIDTH)}
        renderItem={({ item, index }) => (
          <HorizontalBanner banner={item} onPress={() => handleBannerPress(item, index + 1)} />
        )}
        viewabilityConfigCallbackPairs={viewabilityConfigCallbackPairs}
        style={styles.list}
        contentContainerStyle={styles.banners}
      />
      <DotsPagination numberOfDots={banners.length} activeDot={activeDot} style={styles.dots} />
      <DadosBasicosScreen {...basicDataSheet} />
    </View>
  );
}

function HorizontalBanner({ banner, onPress }: { banner: HomeBanner; onPress: () => void }) {
  const { isAtivo, imagem, titulo } = banner;
  if (!isAtivo) return null;
  const isOwn = 'src' in imagem;
  return (
    <Touchable activeOpacity={0.8} aria-label={isOwn ? 'Cashback' : titulo} onPress={onPress} style={styles.banner}>
      {isOwn ? (
        <Image source={imagem.src} style={[styles.picture, styles.ownPicture]} />
      ) : (
        <Picture source={ImgWideBanner(imagem.publicId, imagem.version)} style={styles.picture} />
      )}
    </Touchable>
  );
}

const WIDTH = WIDTH_SCREEN - 14;
/** Lower on a small phone, so that the pictures lose no text at their sides. */
const HEIGHT = Math.min(97, (WIDTH_SCREEN - 24) / WIDE_BANNER_RATIO);

const styles = StyleSheet.create({
  list: { height: HEIGHT + normalizeWidPx(10) },
  banners: { paddingRight: 10 },
  banner: { width: WIDTH, paddingLeft: 10 },
  picture: { width: '100%', height: HEIGHT, borderRadius: normalizeWidPx(8), backgroundColor: colors.sutil },
  ownPicture: { borderWidth: 1, borderColor: colors.lightVioletTwo },
  dots: { marginTop: normalizeWidPx(7) },
});
