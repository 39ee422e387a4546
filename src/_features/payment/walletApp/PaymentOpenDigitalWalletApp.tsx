import { type ReactElement, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackNavigationBar, Button, PageWrapper, Text } from '@/_components';
import { PaymentSvgNupay, PaymentSvgPicpay } from '@/_components/svg';
import { SIGLA_NUPAY, SIGLA_PICPAY } from '@/config/constants';
import { type ColorName, colors, normalizeWidPx } from '@/config/theme';
import { moneyLabel } from '@/helpers';
import { opener } from '@/platform/opener';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { NumberedStep } from '../NumberedStep';
import { useTimeToPay } from './useTimeToPay';

type Wallet = { title: string; paymentName: string; icon?: ReactElement; color: ColorName; textColor: ColorName };

/** The looks of the ways that are paid on this page. */
const PAYMENT_METHOD: Record<string, Wallet> = {
  [SIGLA_NUPAY]: {
    title: 'Pagamento com Nubank',
    paymentName: 'Nubank',
    icon: <PaymentSvgNupay />,
    color: 'nuPayPurple',
    textColor: 'black',
  },
  [SIGLA_PICPAY]: {
    title: 'Pagamento com PicPay',
    paymentName: 'PicPay',
    icon: <PaymentSvgPicpay width={normalizeWidPx(93)} />,
    color: 'newBrand',
    textColor: 'newBrand',
  },
};

const NO_WALLET: Wallet = { title: '', paymentName: '', color: 'newBrand', textColor: 'newBrand' };

const HOW_TO_REALIZE_PAYMENT_STEPS = [
  {
    stepNumber: 1,
    key: 'first-step',
    description: 'Clique na notificação que acabamos de te enviar para finalizar sua compra',
  },
  { stepNumber: 2, key: 'second-step', description: 'Confirme o pagamento e pronto!' },
];

/** An order that waits to be paid in another app, until its time is over. */
export function PaymentOpenDigitalWalletApp() {
  const { order, orderTotalPrice, updateOrder } = useRouteParams(Routes.PaymentOpenDigitalWalletApp);
  const { title, paymentName, icon, color, textColor } = PAYMENT_METHOD[order.formaPagamento] ?? NO_WALLET;
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { timeLeft, share, isOver } = useTimeToPay(order);
  const [isOpening, setIsOpening] = useState(false);

  useEffect(() => {
    if (!isOver) return;
    navigation.whenOnShow(() => {
      navigation.goBack();
      updateOrder();
    });
  }, [isOver]);

  const openWallet = async () => {
    setIsOpening(true);
    try {
      await opener.openURL(order.chavePagamento || order.linkPagamento || '');
      navigation.goBack();
    } catch (failure) {
      dispatch(
        showGeneralErrorModal(
          'Ocorreu um erro ao processar o link do pagamento. Por favor, tente novamente mais tarde.',
        ),
      );
      dispatch(sendError(String(failure), 66));
    }
    setIsOpening(false);
  };

  const amount = moneyLabel(orderTotalPrice);
  return (
    <PageWrapper
      customNavigationBar={
        <BackNavigationBar
          barTitle={title}
          capitalizeBarTitle={false}
          chevronDirection="down"
          style={{ backgroundColor: colors[color] }}
        />
      }
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {icon}
        <Text size="sizeTitle01" color={color === 'newBrand' ? undefined : color} style={styles.centred}>
          Pagando <Text face="montserratBold">{amount}</Text> para {order.place.nomeExibicao} pelo aplicativo do{' '}
          {paymentName}
        </Text>
        <View style={styles.steps}>
          {HOW_TO_REALIZE_PAYMENT_STEPS.map(({ stepNumber, key, description }) => (
            <NumberedStep key={key} number={stepNumber} color={textColor} circleColor="defaultGray30">
              {description}
            </NumberedStep>
          ))}
        </View>
      </ScrollView>
      <View style={styles.panel}>
        <Text face="montserratBold" size="sizeTitle01" color={textColor}>
          Valor: {amount}
        </Text>
        <Text>
          Conclua o pagamento em até: <Text face="montserratBold">{timeLeft}</Text>
        </Text>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${share}%`, backgroundColor: colors[color] }]} />
        </View>
        <Button
          textOne={`Abrir app do ${paymentName}`}
          loading={isOpening}
          onPress={openWallet}
          style={{ backgroundColor: colors[color] }}
        />
      </View>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: { alignItems: 'center', padding: normalizeWidPx(24), gap: normalizeWidPx(24) },
  centred: { textAlign: 'center' },
  steps: { alignSelf: 'stretch', gap: normalizeWidPx(16) },
  panel: {
    gap: normalizeWidPx(10),
    padding: normalizeWidPx(20),
    borderTopWidth: 1,
    borderTopColor: colors.lightGrayToBorder,
  },
  track: { height: normalizeWidPx(8), borderRadius: 4, backgroundColor: colors.defaultGray30, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 4 },
});
