import { StyleSheet } from 'react-native';
import { Picture, Skeleton, Touchable } from '@/_components';
import { normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import type { LotteryBanner } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { ImgWideBanner } from '@/services/images';
import { type AppThunk, useAppDispatch } from '@/store';
import { openPage } from '@/store/actions/openPage';
import { useLotteryBanner } from '../queries/lotteryBanner';

const openLottery =
  ({ linkUrl }: LotteryBanner): AppThunk =>
  (dispatch, getState) => {
    const { municipioId = '', municipio } = getState().location.destinoEntrega ?? {};
    AnalyticsAdapter.registerEventOnDatabase('SORTEIO_CLICK_BANNER_MENU', {
      municipioId,
      municipio: municipio?.nome ?? '',
    });
    dispatch(openPage(linkUrl, 'Não foi possível abrir o link. Por favor, tente novamente mais tarde.'));
  };

export function LotteryBannerButton() {
  const dispatch = useAppDispatch();
  const { data: banner, isLoading } = useLotteryBanner();
  // Keeps the banner's place, so that the entries below don't move. Without a lottery nothing loads.
  if (isLoading) return <Skeleton style={[styles.button, styles.picture]} />;
  if (!banner?.image?.publicId) return null;
  const { publicId, version } = banner.image;
  return (
    <Touchable aria-label="Sorteio" onPress={() => dispatch(openLottery(banner))} style={styles.button}>
      <Picture source={ImgWideBanner(publicId, version)} contentFit="cover" style={styles.picture} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', marginBottom: normalizeWidPx(8) },
  picture: { width: WIDTH_SCREEN - normalizeWidPx(16), height: normalizeWidPx(97), borderRadius: normalizeWidPx(12) },
});
