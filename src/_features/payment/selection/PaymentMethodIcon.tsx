import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { PaymentPicture } from '@/catalogue/payments/PaymentPicture';
import { paymentKindOf } from '@/catalogue/payments/paymentKinds';
import { SIGLA_DINHEIRO, SIGLA_NUPAY } from '@/config/constants';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import type { PaymentMethod, PaymentSelection, Reais } from '@/records';
import { MoneyChangeModal } from '../change/MoneyChangeModal';
import { PaymentAboutNupayModal } from './PaymentAboutNupayModal';
import { PaymentAboutPix } from './PaymentAboutPix';
import { PaymentNupayCredOrDebModal } from './PaymentNupayCredOrDebModal';
import { usePaymentMethod } from './usePaymentMethod';

type PaymentMethodIconProps = {
  paymentMethod: PaymentMethod;
  onPress: (selection: PaymentSelection) => void;
  /** The question for change in cash needs these two. */
  orderPrice?: Reais;
  isDeliveryOptionActive?: boolean;
};

/** One way to pay, with the questions that it brings. */
export function PaymentMethodIcon({
  paymentMethod,
  onPress,
  orderPrice = 0,
  isDeliveryOptionActive,
}: PaymentMethodIconProps) {
  const { sigla } = paymentMethod;
  const name = paymentMethod.nome || paymentKindOf(paymentMethod).name;
  const { handlePaymentMethodPress, choose, ...questions } = usePaymentMethod({
    paymentMethod,
    paymentMethodPress: onPress,
    isDeliveryOptionActive,
  });
  return (
    <View style={styles.row}>
      <Touchable onPress={handlePaymentMethodPress} style={styles.box}>
        <PaymentPicture paymentMethod={paymentMethod} style={styles.picture} />
        <Text look="label" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      {name.includes('PIX') && <PaymentAboutPix />}
      {sigla === SIGLA_NUPAY && (
        <>
          <PaymentAboutNupayModal
            visible={questions.isNupayModalVisible}
            handleClose={() => questions.setIsNupayModalVisible(false)}
            handlePressPayWithNubank={() => {
              questions.setIsNupayModalVisible(false);
              choose(0);
            }}
          />
          <PaymentNupayCredOrDebModal
            visible={questions.isNupayCreditOrDebModalVisible}
            onClose={() => questions.setIsNupayCreditOrDebModalVisible(false)}
            onConfirmPress={(fundingSource) => choose(0, fundingSource)}
          />
        </>
      )}
      {sigla === SIGLA_DINHEIRO && (
        <MoneyChangeModal
          visible={questions.isMoneyChangeModalVisible}
          totalPrice={orderPrice}
          handleClose={() => questions.setIsMoneyChangeModalVisible(false)}
          handleConfirm={choose}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  box: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(6),
    height: touchHeight(45),
    paddingLeft: normalizeWidPx(6),
    paddingRight: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(8),
  },
  picture: { width: normalizeWidPx(46), height: normalizeWidPx(30) },
  name: { flexShrink: 1 },
});
