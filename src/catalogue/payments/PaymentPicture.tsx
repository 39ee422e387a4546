import { Image } from 'expo-image';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { getCardImageLabelsPath } from '@/helpers';
import type { ChosenPaymentMethod } from '@/records';
import { FormaPagamentoImg } from '@/services/images';

/** The app's own picture for a way to pay, or the address of the server's. A saved card shows its brand, or nothing. */
const paymentPicture = ({ sigla = '', cartao, imagem }: ChosenPaymentMethod): number | string =>
  getCardImageLabelsPath(cartao?.siglaCartao ?? sigla) || FormaPagamentoImg(imagem?.publicId, imagem?.version);

type PaymentPictureProps = { paymentMethod: ChosenPaymentMethod; style?: StyleProp<ImageStyle> };

/** The picture of a way to pay, fitted into its frame; an empty card where there is none. */
export function PaymentPicture({ paymentMethod, style }: PaymentPictureProps) {
  const source = paymentPicture(paymentMethod);
  const size = [styles.picture, style];
  if (!source) return <View style={[size, styles.unknown]} />;
  return <Image source={source} contentFit="contain" style={size} />;
}

const styles = StyleSheet.create({
  picture: { width: normalizeWidPx(40), height: normalizeWidPx(30) },
  unknown: { borderWidth: 1, borderColor: colors.defaultGray30, borderRadius: normalizeWidPx(4) },
});
