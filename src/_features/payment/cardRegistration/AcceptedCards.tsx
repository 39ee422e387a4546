import { Image, StyleSheet, View } from 'react-native';
import { Dialog, Text, Touchable } from '@/_components';
import { getCardImageLabelsPath } from '@/catalogue/payments/paymentPictures';
import { normalizeWidPx } from '@/config/theme';

const ROWS = [
  ['VISA_CREDITO', 'MASTER_CREDITO', 'HIPER_CREDITO', 'ELO_CREDITO'],
  ['DISCOVER', 'DINERS_CLUB_CREDITO', 'AMERICAN_EXPRESS_CREDITO'],
];

type AcceptedCardsProps = { visible: boolean; onClose: () => void };

export const AcceptedCards = ({ visible, onClose }: AcceptedCardsProps) => (
  <Dialog
    visible={visible}
    handleClose={onClose}
    position="center"
    contentContainerStyle={styles.content}
    aria-label="Cartões de crédito aceitos"
  >
    <Text look="title" style={styles.centred}>
      Cartões de crédito aceitos
    </Text>
    {ROWS.map((siglas) => (
      <View key={siglas[0]} style={styles.row}>
        {siglas.map((sigla) => (
          <Image
            key={sigla}
            source={getCardImageLabelsPath(sigla) as number}
            resizeMode="contain"
            style={styles.brand}
          />
        ))}
      </View>
    ))}
    <Text style={styles.centred}>
      Você pode cadastrar qualquer cartão de crédito desbloqueado e com limite das bandeiras: Mastercard, Visa, American
      Express, Hipercard, Hiper, Elo, Diners Club International, Discover, Cup - China Union Pay.
    </Text>
    <Text face="montserratBold" style={styles.centred}>
      No momento, somente cartões de crédito podem ser cadastrados.
    </Text>
    <Touchable onPress={onClose} style={styles.close}>
      <Text face="montserratBold" color="newBrandRed">
        Fechar
      </Text>
    </Touchable>
  </Dialog>
);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16) },
  centred: { textAlign: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: normalizeWidPx(12) },
  brand: { width: normalizeWidPx(54), height: normalizeWidPx(30), borderRadius: normalizeWidPx(4) },
  close: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
