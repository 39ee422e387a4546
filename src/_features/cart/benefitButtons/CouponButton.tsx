import { Icon } from '@/_components';
import { CouponIcon } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import type { Coupon } from '@/records';
import { BenefitCard, RemoveBenefitButton } from './BenefitCard';

type CouponButtonProps = {
  /** The one tied to the cart, whether the chosen payment allows it or not. */
  activeCoupon?: Coupon;
  isCashbackBeingUsed: boolean;
  formOfPaymentAllowsCoupon: boolean;
  onPress: () => void;
  onPressRemove: () => void;
};

export function CouponButton({
  activeCoupon,
  isCashbackBeingUsed,
  formOfPaymentAllowsCoupon,
  onPress,
  onPressRemove,
}: CouponButtonProps) {
  const isDimmed = isCashbackBeingUsed || !formOfPaymentAllowsCoupon;
  const isReward = activeCoupon?.promotionalCampaignCouponType === 'FIDELITY_CARD';
  return (
    <BenefitCard
      testID="coupon-button"
      icon={
        isReward ? (
          <Icon name="card-giftcard" size={normalizeWidPx(28)} color={colors.brand20} />
        ) : (
          <CouponIcon
            width={normalizeWidPx(35)}
            height={normalizeWidPx(31)}
            color={isDimmed ? colors.defaultGray20 : colors.brand20}
          />
        )
      }
      title={activeCoupon?.code ?? 'Cupom'}
      text={activeCoupon ? 'Cupom adicionado' : null}
      isDimmed={isDimmed}
      isHighlighted={activeCoupon !== undefined && !isDimmed}
      onPress={onPress}
      control={activeCoupon && <RemoveBenefitButton aria-label="Remover cupom" onPress={onPressRemove} />}
    />
  );
}
