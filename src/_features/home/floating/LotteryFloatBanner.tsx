import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonIcon, Picture, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { opener } from '@/platform/opener';
import type { LotteryBanner } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { optionalDataOf } from '@/services/dataOf';
import { ImgWideBanner, WIDE_BANNER_RATIO } from '@/services/images';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { selectDeliveryAddress, selectSignedInUsuario } from '@/store/selectors';

/** The lottery that runs for the person, until it is closed or another address is chosen. */
export function LotteryFloatBanner({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const address = useAppSelector(selectDeliveryAddress);
  const isOffered = useAppSelector((state) => {
    const lottery = selectSignedInUsuario(state)?.hints?.lottery;
    return lottery?.isAvailable === true && lottery.isFloatingBannerVisible === true;
  });
  const [banner, setBanner] = useState<LotteryBanner>();
  const report = (step: string, failure: unknown) =>
    dispatch(sendError(`event: "LotteryFloatBanner.${step}" \n${(failure as Error).message}`, 73));

  useEffect(() => {
    setBanner(undefined);
    if (!address || !isOffered) return;
    let isWanted = true;
    Requests.getLotteryBanner()
      .then((reply) => isWanted && setBanner(optionalDataOf(reply)))
      .catch((failure) => report('getLotteryBannerImage', failure));
    return () => {
      isWanted = false;
    };
  }, [address, isOffered]);

  if (!banner?.image?.publicId) return null;

  const handleLotteryBannerPress = async () => {
    try {
      const opening = opener.openURL(banner.linkUrl);
      AnalyticsAdapter.registerEventOnDatabase('SORTEIO_CLICK_BANNER_FLUTUANTE', {
        municipioId: address?.municipioId ?? '',
        municipio: address?.municipio?.nome ?? '',
      });
      // The phone may tell late that it could not open the page.
      await opening;
    } catch (failure) {
      report('handleLotteryBannerPress', failure);
      dispatch(showGeneralErrorModal('Erro ao abrir o link. Por favor, tente novamente mais tarde.'));
    }
  };

  const handleLotteryBannerClose = () => {
    setBanner(undefined);
    Requests.setHintsLottery()
      .then(optionalDataOf)
      .catch((failure) => report('handleLotteryBannerClose', failure));
  };

  return (
    <View style={[styles.banner, style]}>
      <Touchable aria-label="Sorteio" onPress={handleLotteryBannerPress}>
        <Picture source={ImgWideBanner(banner.image.publicId, banner.image.version)} style={styles.picture} />
      </Touchable>
      <ButtonIcon
        aria-label="Fechar sorteio"
        icon="close"
        iconSize={24}
        iconColor={colors.white}
        onPress={handleLotteryBannerClose}
        style={styles.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', right: normalizeWidPx(16), bottom: 10, left: normalizeWidPx(16) },
  picture: {
    width: '100%',
    aspectRatio: WIDE_BANNER_RATIO,
    borderRadius: normalizeWidPx(16),
    backgroundColor: colors.sutil,
  },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
  },
});
