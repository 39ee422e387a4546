import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, Icon, InputRadio, Text, Touchable } from '@/_components';
import { CouponIcon } from '@/_components/svg';
import { CARD_SHADOW, colors, normalizeWidPx, PAGE_EDGE, touchHeight } from '@/config/theme';
import { format, moneyLabel } from '@/helpers';
import type { Coupon, Id } from '@/records';
import { makeCouponRules } from './couponRules';

type CouponItemProps = {
  coupon: Coupon;
  /** The id of the coupon that is tied to the cart. */
  activeCoupon?: Id;
  /** How the cart is going to be paid. */
  paymentSigla?: string;
  /** The coupons are there to choose one for a cart, not only to look at them. */
  comesFromCartListScreen: boolean;
  onCouponPress: (coupon: Coupon) => void;
  onSeePlacesPress: (promotionalCampaignId: Id, code: string) => void;
};

export function CouponItem({
  coupon,
  activeCoupon,
  paymentSigla,
  comesFromCartListScreen,
  onCouponPress,
  onSeePlacesPress,
}: CouponItemProps) {
  const { code, isAvailable, endDate, promotionalCampaignId } = coupon;
  const rules = makeCouponRules({ coupon, paymentSigla, comesFromCartListScreen });
  const isBlocked = comesFromCartListScreen && rules.some(({ isRuleNotAttended }) => isRuleNotAttended);
  const [areRulesOpen, setAreRulesOpen] = useState(isBlocked);
  const isSelected = activeCoupon === coupon._id;
  const isReward = coupon.promotionalCampaignCouponType === 'FIDELITY_CARD';
  const canBeChosen = comesFromCartListScreen && isAvailable;
  const choose = () => onCouponPress(coupon);
  const color = isAvailable ? 'brand20' : 'defaultGray20';

  return (
    <Card
      testID={`coupon-${code}`}
      isBlocked={isBlocked}
      onPress={canBeChosen ? choose : undefined}
      style={isSelected ? [styles.card, styles.selected] : [styles.card]}
    >
      <View style={styles.row}>
        {isReward ? (
          <Icon name="card-giftcard" size={normalizeWidPx(28)} color={colors[color]} />
        ) : (
          <CouponIcon width={normalizeWidPx(32)} height={normalizeWidPx(28)} color={colors[color]} />
        )}
        <Text look="title" size="sizeSubTitle" color={color} numberOfLines={1} style={styles.grow}>
          {code}
        </Text>
        {canBeChosen && <InputRadio selected={isSelected} aria-label={code} onPress={choose} style={styles.radio} />}
      </View>
      <Text look="small">
        <Text face="montserratBold">{moneyLabel(coupon.absoluteValue ?? 0)}</Text>
        {isReward ? ` para utilizar no estabelecimento ${coupon.placeName ?? ''}` : ' em estabelecimentos selecionados'}
      </Text>
      <View style={styles.row}>
        <Text look="small" style={styles.grow}>
          {`Expira dia ${format(endDate, 'dd/MM/yy')} às ${format(endDate, 'p')}`}
        </Text>
        <Touchable
          aria-expanded={areRulesOpen}
          onPress={() => setAreRulesOpen(!areRulesOpen)}
          style={styles.rulesButton}
        >
          <Text look="label" color="newBrandRed">
            Ver regras
          </Text>
          <Icon
            name={areRulesOpen ? 'expand-less' : 'expand-more'}
            size={normalizeWidPx(20)}
            color={colors.newBrandRed}
          />
        </Touchable>
      </View>
      {areRulesOpen && (
        <View style={styles.rules}>
          <Text look="label" face="montserratBold" style={isBlocked && styles.faded}>
            Regras de uso do cupom
          </Text>
          {rules.map(({ message, isRuleNotAttended }) => {
            const isWarning = isRuleNotAttended && canBeChosen;
            return (
              <View key={message} style={[styles.rule, isBlocked && !isRuleNotAttended && styles.faded]}>
                <View style={[styles.dot, isWarning && styles.warningDot]} />
                <Text
                  look="small"
                  face={isWarning ? 'montserratBold' : undefined}
                  color={isWarning ? 'newBrandRed' : undefined}
                  style={styles.grow}
                >
                  {message}
                </Text>
              </View>
            );
          })}
        </View>
      )}
      {!isReward && promotionalCampaignId && (
        <Button
          colorScheme="white"
          disabled={!isAvailable}
          onPress={() => onSeePlacesPress(promotionalCampaignId, code)}
          style={[styles.places, !isAvailable && styles.placesOff]}
          aria-label="ver estabelecimentos"
        >
          <Text look="label" face="montserratBold" color={color}>
            ver estabelecimentos
          </Text>
        </Button>
      )}
    </Card>
  );
}

type CardProps = { isBlocked: boolean; onPress?: () => void; testID: string; style: ViewStyle[]; children: ReactNode };

/**
 * A press anywhere on the card counts, but to a screen reader it is no control: that would hide the radio button and
 * the buttons inside.
 */
const Card = ({ isBlocked, onPress, ...card }: CardProps) =>
  onPress ? (
    <Touchable
      accessible={false}
      accessibilityRole="none"
      activeOpacity={isBlocked ? 1 : 0.8}
      onPress={onPress}
      {...card}
    />
  ) : (
    <View {...card} />
  );

const styles = StyleSheet.create({
  card: {
    gap: normalizeWidPx(8),
    marginHorizontal: PAGE_EDGE,
    marginBottom: normalizeWidPx(14),
    padding: normalizeWidPx(14),
    borderWidth: 1.5,
    borderColor: colors.white,
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  selected: { borderColor: colors.brand20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10) },
  grow: { flex: 1 },
  radio: { justifyContent: 'center', minWidth: 24, minHeight: 24 },
  rulesButton: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  rules: { gap: normalizeWidPx(6) },
  rule: { flexDirection: 'row', gap: normalizeWidPx(8) },
  faded: { opacity: 0.8 },
  dot: {
    width: 5,
    height: 5,
    marginTop: normalizeWidPx(6),
    borderRadius: 3,
    backgroundColor: colors.defaultGray70,
  },
  warningDot: { backgroundColor: colors.newBrandRed },
  places: { height: touchHeight(40), marginTop: normalizeWidPx(4) },
  placesOff: { borderColor: colors.defaultGray20, backgroundColor: colors.white },
});
