import { StyleSheet, View } from 'react-native';
import { ButtonIcon, Text, Touchable } from '@/_components';
import { PaymentPicture } from '@/catalogue/payments/PaymentPicture';
import { colors, normalizeWidPx } from '@/config/theme';
import type { CreditCard } from '@/records';

type CreditCardBoxProps = {
  card: CreditCard;
  /** Without it only the card's options can be opened. */
  onCardPress?: () => void;
  onEllipsisPress: () => void;
};

/** A saved card, with the way to its options. */
export function CreditCardBox({ card, onCardPress, onEllipsisPress }: CreditCardBoxProps) {
  const { nickname, nomeCartao, lastNumber } = card;
  const name = nickname || nomeCartao;
  const content = (
    <>
      <PaymentPicture paymentMethod={{ cartao: card }} />
      <View style={styles.texts}>
        <Text look="name" size="sizeBody" face="montserratBold" numberOfLines={1}>
          {name}
        </Text>
        <Text look="small">**** **** **** {lastNumber}</Text>
      </View>
    </>
  );
  return (
    <View style={styles.frame}>
      {onCardPress ? (
        <Touchable onPress={onCardPress} style={styles.card}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.card}>{content}</View>
      )}
      <ButtonIcon
        icon="more-vert"
        iconSize={normalizeWidPx(24)}
        iconColor={colors.defaultGray70}
        aria-label={`Opções de ${name}`}
        onPress={onEllipsisPress}
        style={styles.options}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(12),
  },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: normalizeWidPx(60),
    paddingLeft: normalizeWidPx(12),
  },
  texts: { flex: 1, gap: normalizeWidPx(2) },
  options: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
