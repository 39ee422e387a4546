import { StyleSheet, View } from 'react-native';
import { Dialog, Text, Touchable } from '@/_components';
import { balanceText } from '@/_features/benefits/cashback/balanceText';
import { type ColorName, colors, normalizeWidPx } from '@/config/theme';
import type { CashbackBalance } from '@/records';
import { useAppSelector } from '@/store';
import { type CashbackChoice, isEmptyBalance } from '../benefits';

type CashbackUseOrAccumulateModalProps = {
  isVisible: boolean;
  onClose: () => void;
  balance: CashbackBalance;
  useOrAccumulateCashback: CashbackChoice;
  setUseOrAccumulateCashback: (choice: CashbackChoice) => void;
  /** What the order earns, as text; may be empty. */
  totalValueCashback: string;
};

/** Spend the balance on this order, or save up what it earns. */
export function CashbackUseOrAccumulateModal({
  isVisible,
  onClose,
  balance,
  useOrAccumulateCashback,
  setUseOrAccumulateCashback,
  totalValueCashback,
}: CashbackUseOrAccumulateModalProps) {
  const canEarn = useAppSelector(({ cashback }) => cashback.isCashbackVisible) && totalValueCashback !== '';
  const option = (choice: CashbackChoice) => ({
    isChosen: useOrAccumulateCashback === choice,
    onPress() {
      setUseOrAccumulateCashback(useOrAccumulateCashback === choice ? '' : choice);
      onClose();
    },
  });
  return (
    <Dialog
      visible={isVisible}
      handleClose={onClose}
      contentContainerStyle={styles.content}
      testID="cashback-user-or-accumulate-modal"
      aria-label="Pagar com cashback"
    >
      <Text look="title" color="brand20" style={styles.centred}>
        Pagar com cashback
      </Text>
      <Text style={styles.centred}>
        Você pode usar seu saldo para pagar este pedido ou você também pode acumular para usar outra hora,{' '}
        <Text face="montserratBold" color="brand20">
          escolha uma das duas opções
        </Text>
        .
      </Text>
      <Option
        {...option('useCashback')}
        title="usar saldo disponível"
        text="seu saldo"
        amount={balanceText(balance)}
        color="newBrandGreen10"
        disabled={isEmptyBalance(balance)}
      />
      <Option
        {...option('accumulateCashback')}
        title="acumular saldo"
        text="você vai acumular"
        amount={canEarn ? totalValueCashback : 'Desabilitado'}
        color="brand20"
        disabled={!canEarn}
      />
    </Dialog>
  );
}

type OptionProps = {
  title: string;
  text: string;
  amount: string;
  color: ColorName;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
};

const Option = ({ title, text, amount, color, isChosen, disabled, onPress }: OptionProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isChosen}
    disabled={disabled}
    onPress={onPress}
    style={[styles.option, isChosen && styles.chosen, disabled && styles.disabled]}
  >
    <View style={styles.texts}>
      <Text look="name">{title}</Text>
      <Text look="small">{text}</Text>
    </View>
    <Text face="montserratBold" color={color}>
      {amount}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16) },
  centred: { textAlign: 'center' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    padding: normalizeWidPx(16),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(12),
  },
  chosen: { borderColor: colors.brand20 },
  disabled: { opacity: 0.4 },
  texts: { flex: 1 },
});
