import { Image } from 'expo-image';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { normalizeWidPx } from '@/config/theme';
import type { ChosenPaymentMethod } from '@/records';
import { FormaPagamentoImg } from '@/services/images';
import { getCardImageLabelsPath } from './paymentPictures';

const PLAIN_CARD: number = require('@/assets/img/payment/iconPayCard.png');

/** The app's own picture for a way to pay, or the address of the server's; a plain card where there is neither. */
const paymentPicture = ({ sigla = '', cartao, imagem }: ChosenPaymentMethod): number | string =>
  getCardImageLabelsPath(cartao?.siglaCartao ?? sigla) ||
  FormaPagamentoImg(imagem?.publicId, imagem?.version) ||
  PLAIN_CARD;

type PaymentPictureProps = { paymentMethod: ChosenPaymentMethod; style?: StyleProp<ImageStyle> };

/** The picture of a way to pay, fitted into its frame. */
export const PaymentPicture = ({ paymentMethod, style }: PaymentPictureProps) => (
  <Image
    source={paymentPicture(paymentMethod)}
    accessibilityLabel=""
    contentFit="contain"
    style={[styles.picture, style]}
  />
);

const styles = StyleSheet.create({
  picture: { width: normalizeWidPx(40), height: normalizeWidPx(30) },
});
