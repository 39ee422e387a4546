import type { ReactElement } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { CouponIcon } from '@/_components/svg';
import { FIDELITY_PLACES, openFidelityPlaces } from '@/_features/benefits/fidelity/fidelityPlaces';
import { useCustomPlaces } from '@/catalogue/places/customPlaces';
import { colors, normalizeWidPx, PAGE_EDGE, touchHeight, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { openCoupons } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';
import { SectionTitle } from '../header/SidewaysStrip';
import { FidelityCardIcon } from './drawings';

/** Which benefits the current address offers the person. */
export function useBenefits() {
  const hasPlaces = useAppSelector(({ places }) => places.placesList.length > 0);
  const hasCouponAvailable = useAppSelector(({ auth }) => auth.usuario?.hints?.coupon?.hasCouponAvailable === true);
  const { data, isLoading } = useCustomPlaces(FIDELITY_PLACES, { enabled: hasPlaces });
  return {
    isLoading,
    hasFidelityCard: data?.pages.some((page) => page.length > 0) ?? false,
    hasCoupon: hasPlaces && hasCouponAvailable,
  };
}

const navigateToFidelityCard = () => {
  AnalyticsAdapter.registerEventOnDatabase('BENEFICIO_PARA_VC_CARTAO_FIDELIDADE_ACESSADO');
  openFidelityPlaces('FIDELITY_CARD_ONBOARDING', ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_PLACE_LIST);
};

const navigateToCouponPage = () => {
  AnalyticsAdapter.registerEventOnDatabase('BENEFICIO_PARA_VC_CUPONS_ACESSADO');
  openCoupons();
};

export function BenefitCarousel({ style }: { style?: StyleProp<ViewStyle> }) {
  const { hasFidelityCard, hasCoupon } = useBenefits();
  if (!hasFidelityCard && !hasCoupon) return null;
  return (
    <View style={style}>
      <SectionTitle strong="benefício" text="para você" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {hasFidelityCard && (
          <BenefitBanner
            icon={<FidelityCardIcon />}
            title="Cartão fidelidade"
            description="Faça pedidos nos estabelecimentos participantes e receba até R$ 20 reais em cupons de descontos"
            ctaText="ver estabelecimentos participantes"
            onPress={navigateToFidelityCard}
          />
        )}
        {hasCoupon && (
          <BenefitBanner
            icon={<CouponIcon width={normalizeWidPx(38)} height={normalizeWidPx(38)} color={colors.newBrandRed} />}
            title="Cupons"
            description="Aproveite uma variedade de cupons para você!"
            ctaText="cupons"
            onPress={navigateToCouponPage}
          />
        )}
      </ScrollView>
    </View>
  );
}

type BenefitBannerProps = {
  icon: ReactElement;
  title: string;
  description: string;
  ctaText: string;
  onPress: () => void;
};

const BenefitBanner = ({ icon, title, description, ctaText, onPress }: BenefitBannerProps) => (
  <Touchable activeOpacity={0.9} onPress={onPress} style={styles.card}>
    <View style={styles.upper}>
      {icon}
      <View style={styles.texts}>
        <Text look="label" face="montserratBold" color="brand20">
          {title}
        </Text>
        <Text look="tiny" color="defaultGray70">
          {description}
        </Text>
      </View>
    </View>
    <View style={styles.lower}>
      <Text
        look="small"
        size="sizeMini"
        face="montserratSemiBold"
        color="brand20"
        numberOfLines={1}
        style={styles.texts}
      >
        {ctaText}
      </Text>
      <Icon name="chevron-right" size={normalizeWidPx(20)} color={colors.brand20} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  cards: { gap: normalizeWidPx(8), paddingHorizontal: PAGE_EDGE },
  card: {
    width: WIDTH_SCREEN_PERCENT(72),
    borderRadius: normalizeWidPx(14),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.defaultGray20,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  upper: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(8),
    height: normalizeWidPx(90),
    paddingHorizontal: normalizeWidPx(12),
    backgroundColor: colors.lightVioletThree,
  },
  texts: { flex: 1, gap: normalizeWidPx(2) },
  lower: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchHeight(40),
    paddingHorizontal: normalizeWidPx(12),
  },
});
