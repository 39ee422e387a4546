import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/_components';
import { PaymentSvgNupay, PaymentSvgPicpay } from '@/_components/svg';
import { openPaymentLink } from '@/_features/payment/walletApp/openPaymentLink';
import { getCardImageBiggerLabelsPath } from '@/catalogue/payments/paymentPictures';
import { SIGLA_GOOGLE_PAY, SIGLA_NUPAY, SIGLA_PICPAY } from '@/config/constants';
import { colors, normalizeWidPx } from '@/config/theme';
import type { FinalizeResult, PaymentMethod } from '@/records';
import { FormaPagamentoImg } from '@/services/images';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { sucessoCarrinhoFinalizandoModal } from '@/store/actions/noticeActions';

/** Seconds */
const COUNTDOWN = 3;

/** An order that is paid in another app: once it stands, that app is opened. */
export function LoaderFinalizingDigitalWallet() {
  const dispatch = useAppDispatch();
  const method = useAppSelector(({ notification }) => notification.digitalWalletPaymentType) ?? {};
  const result = useAppSelector(({ notification }) => notification.carrinhoFinalizandoResult);
  const [countdownToOpenPicpayLink, setCountdownToOpenPicpayLink] = useState(COUNTDOWN);
  const [errorToOpenLink, setErrorToOpenLink] = useState(false);
  const [isOpening, setIsOpening] = useState(false);
  const placed = typeof result === 'object' ? result : null;
  const isGooglePay = method.sigla === SIGLA_GOOGLE_PAY;

  const showOrder = (order: FinalizeResult) => dispatch(sucessoCarrinhoFinalizandoModal(order));
  const pay = async (order: FinalizeResult) => {
    setIsOpening(true);
    // Google Pay has paid with the order itself; the other wallets still have to be opened.
    if (isGooglePay || !order.linkPagamento || (await openPayment(order.linkPagamento))) showOrder(order);
    else setErrorToOpenLink(true);
    setIsOpening(false);
  };

  const payAfterCountdown = useEffectEvent(() => placed && pay(placed));
  useEffect(() => {
    if (!placed || countdownToOpenPicpayLink === 0) return;
    const timer = setTimeout(() => {
      setCountdownToOpenPicpayLink(countdownToOpenPicpayLink - 1);
      if (countdownToOpenPicpayLink === 1) payAfterCountdown();
    }, 1000);
    return () => clearTimeout(timer);
  }, [placed, countdownToOpenPicpayLink]);

  const name = method.nome ?? '';
  if (placed && errorToOpenLink) {
    return (
      <View style={styles.screen}>
        <WalletPicture method={method} />
        <Text size="sizeBig" face="montserratBold" color="white" style={styles.centred}>
          Seu pedido foi feito, só falta pagar
        </Text>
        <View style={styles.buttons}>
          <Button colorScheme="yellow" textOne={`pagar com ${name}`} loading={isOpening} onPress={() => pay(placed)} />
          <Button colorScheme="white" textOne="ver o pedido" onPress={() => showOrder(placed)} />
        </View>
      </View>
    );
  }
  const hasOwnLogo = method.sigla === SIGLA_NUPAY || method.sigla === SIGLA_PICPAY;
  return (
    <View style={styles.screen}>
      {name !== '' && (
        <Text size="sizeTitle02" color="white" style={styles.centred}>
          você escolheu pagar com{hasOwnLogo ? '' : `\n ${name}`}
        </Text>
      )}
      <WalletPicture method={method} />
      <Text size="sizeTitle01" color="white" style={styles.centred}>
        {isGooglePay ? 'Estamos finalizando o seu pedido...' : 'iremos te direcionar para a confirmação do pagamento…'}
      </Text>
      {placed ? (
        <Text size="sizeIcon" face="montserratBold" color="newBrandYellow">
          {countdownToOpenPicpayLink || 1}
        </Text>
      ) : (
        <ActivityIndicator size="large" color={colors.white} accessibilityLabel="Carregando" />
      )}
    </View>
  );
}

/** Opens the wallet, or the page where it can be had. Resolves to whether one of them opened. */
async function openPayment(link: string): Promise<boolean> {
  try {
    await openPaymentLink(link);
    return true;
  } catch (failure) {
    const { message } = failure as Error;
    Requests.registraExecutionException(
      `LoaderFinalizandoDigitalWalletPayment.startCountdownToOpenPicpayLink. ${message}`,
    ).catch(() => {});
    return false;
  }
}

function WalletPicture({ method: { sigla = '', imagem } }: { method: Partial<PaymentMethod> }) {
  if (sigla === SIGLA_NUPAY) return <PaymentSvgNupay fill={colors.white} />;
  if (sigla === SIGLA_PICPAY) return <PaymentSvgPicpay fill={colors.white} width={normalizeWidPx(93)} />;
  const picture = getCardImageBiggerLabelsPath(sigla) || FormaPagamentoImg(imagem?.publicId, imagem?.version);
  return <Image source={picture} accessibilityLabel="" contentFit="contain" style={styles.picture} />;
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(28),
    padding: normalizeWidPx(24),
    backgroundColor: colors.brand20,
  },
  centred: { textAlign: 'center' },
  picture: { width: normalizeWidPx(85), height: normalizeWidPx(50), borderRadius: normalizeWidPx(8) },
  buttons: { alignSelf: 'stretch', gap: normalizeWidPx(10) },
});
