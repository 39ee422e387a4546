import { StyleSheet } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { openKnowMoreCashbackModal } from '@/store/actions/noticeActions';
import type { CashbackChoice } from '../benefits';
import { BenefitCard, RemoveBenefitButton } from './BenefitCard';

type CashbackButtonProps = {
  /** The balance is on its way: the card only keeps its room. */
  isLoading: boolean;
  useOrAccumulateCashback: CashbackChoice;
  formOfPaymentAllowsCashback: boolean;
  /** There is nothing to choose: cashback can only be earned. */
  accumulateCashbackOnly: boolean;
  /** What the order earns, as text; may be empty. */
  totalValueCashback: string;
  /** What it takes from the balance, as text. */
  cashbackBalanceBeingUsed: string;
  isCouponBeingUsed: boolean;
  onPress: () => void;
  onPressRemove: () => void;
};

export function CashbackButton(props: CashbackButtonProps) {
  const { useOrAccumulateCashback, formOfPaymentAllowsCashback, accumulateCashbackOnly, isCouponBeingUsed } = props;
  const dispatch = useAppDispatch();
  const isDimmed = !formOfPaymentAllowsCashback || isCouponBeingUsed;
  const { title, text } = useWording(props);
  return (
    <BenefitCard
      testID="cashback-button"
      icon={
        <Icon
          name="monetization-on"
          size={normalizeWidPx(33)}
          color={isDimmed ? colors.defaultGray20 : colors.newBrandRed}
        />
      }
      title={title}
      text={text}
      isDimmed={isDimmed}
      isHighlighted={useOrAccumulateCashback !== '' && formOfPaymentAllowsCashback}
      disabled={accumulateCashbackOnly || props.isLoading}
      onPress={props.onPress}
      control={
        useOrAccumulateCashback ? (
          <RemoveBenefitButton aria-label="Remover cashback" onPress={props.onPressRemove} />
        ) : (
          <Touchable onPress={() => dispatch(openKnowMoreCashbackModal())} style={styles.rules}>
            <Text look="small" color={isDimmed ? 'defaultGray20' : 'brand20'}>
              Ver regras
            </Text>
            <Icon
              name="chevron-right"
              size={normalizeWidPx(16)}
              color={isDimmed ? colors.defaultGray20 : colors.brand20}
            />
          </Touchable>
        )
      }
    />
  );
}

function useWording({
  isLoading,
  accumulateCashbackOnly,
  useOrAccumulateCashback,
  totalValueCashback,
  cashbackBalanceBeingUsed,
}: CashbackButtonProps) {
  const isVisible = useAppSelector(({ cashback }) => cashback.isCashbackVisible);
  if (isLoading) return { title: 'Cashback', text: undefined };
  const earned = <Text face="montserratBold">{totalValueCashback}</Text>;
  if (accumulateCashbackOnly) {
    return {
      title: 'Cashback',
      text: <Text>Você vai acumular {earned} com este pedido.</Text>,
    };
  }
  if (useOrAccumulateCashback === 'useCashback') {
    const text = (
      <Text>
        <Text face="montserratBold">{cashbackBalanceBeingUsed}</Text> do seu saldo será consumido
      </Text>
    );
    return { title: 'Usando cashback', text };
  }
  if (useOrAccumulateCashback === 'accumulateCashback') {
    return {
      title: 'Acumulando cashback',
      text: <Text>{earned} é o que você vai ganhar com esse pedido.</Text>,
    };
  }
  return { title: 'Cashback', text: totalValueCashback && isVisible ? 'Acumule ou use seu saldo' : 'Use seu saldo' };
}

const styles = StyleSheet.create({
  rules: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: normalizeWidPx(8) },
});
