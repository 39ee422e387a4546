import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type WhatsappNotInstalledModalProps = { visible: boolean; closeWhatsappNotInstalledModal: () => void };

export const WhatsappNotInstalledModal = ({
  visible,
  closeWhatsappNotInstalledModal,
}: WhatsappNotInstalledModalProps) => (
  <Modal
    transparent
    statusBarTranslucent
    visible={visible}
    animationType="fade"
    onRequestClose={closeWhatsappNotInstalledModal}
  >
    <View style={styles.veil}>
      <Pressable
        accessibilityRole="button"
        aria-label="Fechar"
        onPress={closeWhatsappNotInstalledModal}
        style={StyleSheet.absoluteFill}
      >
        <Icon name="close" size={30} color={colors.black} style={styles.cross} />
      </Pressable>
      <View style={styles.card}>
        <Text look="title" size="sizeExtraBig" color="danger30" accessibilityRole="header">
          Ops!
        </Text>
        <Text style={styles.text}>
          {'Não conseguimos identificar o\n'}
          <Text face="montserratBoldItalic" color="brand20">
            Whatsapp
          </Text>
          {
            ' no seu aparelho, \ninstale o app e tente novamente\n para receber o código por lá\nou tente reenviá-lo via SMS 😊'
          }
        </Text>
      </View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', padding: normalizeWidPx(24), backgroundColor: colors.bgModal },
  cross: { position: 'absolute', top: normalizeWidPx(48), left: normalizeWidPx(20) },
  card: {
    height: normalizeWidPx(220),
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(12),
    borderRadius: 15,
    backgroundColor: colors.white,
  },
  text: {
    textAlign: 'center',
    lineHeight: tipografy.sizeSubTitle * 1.5,
  },
});
