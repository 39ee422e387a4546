import { useState } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { Button, Dialog, Icon, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { phoneLabel } from '@/helpers';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';

/** The assistant that reads the messages knows this word. */
const KEYWORD = 'dorivuduruv';
const WHATSAPP_SUPPORT_NUMBER = settings.SUPPORT_WHATSAPP_NUMBER ?? '';

type GoToWhatsappModalProps = { isVisible: boolean; onClose: () => void };

/** The code can also be had from the assistant on WhatsApp. */
export function GoToWhatsappModal({ isVisible, onClose }: GoToWhatsappModalProps) {
  // Held here, since the dialog closes as soon as the attempt has ended.
  const [isNotInstalled, setIsNotInstalled] = useState(false);

  const handleOpenWhatsappURL = () => {
    opener
      .openURL(`whatsapp://send?text=_${KEYWORD}_&phone=${WHATSAPP_SUPPORT_NUMBER}`)
      .catch(() => setIsNotInstalled(true))
      .finally(onClose);
  };

  return (
    <>
      <Dialog
        visible={isVisible}
        handleClose={onClose}
        aria-label="Receber código por Whatsapp"
        contentContainerStyle={styles.content}
      >
        <Text look="title" accessibilityRole="header" style={styles.title}>
          Receber código por Whatsapp
        </Text>
        <Text style={styles.text}>
          {'Envie '}
          <Text face="montserratSemiBold">{KEYWORD}</Text>
          {` para ${phoneLabel(WHATSAPP_SUPPORT_NUMBER)}`}
        </Text>
        <Text style={styles.text}>A nossa assistente virtual Tarvina vai te informar o código de acesso.</Text>
        <Button
          textOne="Enviar mensagem"
          leftIcon={<Icon set="fontAwesome" name="whatsapp" size={normalizeWidPx(22)} color={colors.white} />}
          onPress={handleOpenWhatsappURL}
          style={styles.button}
        />
      </Dialog>
      <WhatsappNotInstalledModal
        visible={isNotInstalled}
        closeWhatsappNotInstalledModal={() => setIsNotInstalled(false)}
      />
    </>
  );
}

type WhatsappNotInstalledModalProps = { visible: boolean; closeWhatsappNotInstalledModal: () => void };

const WhatsappNotInstalledModal = ({ visible, closeWhatsappNotInstalledModal }: WhatsappNotInstalledModalProps) => (
  <Modal
    transparent
    statusBarTranslucent
    visible={visible}
    animationType="fade"
    onRequestClose={closeWhatsappNotInstalledModal}
    aria-label="Ops!"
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
        <Text look="title" color="danger30" accessibilityRole="header">
          Ops!
        </Text>
        <Text style={styles.explanation}>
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
  content: { gap: normalizeWidPx(12) },
  title: {
    textAlign: 'center',
  },
  text: {
    textAlign: 'center',
    lineHeight: tipografy.sizeSubTitle * 1.5,
  },
  button: { marginTop: normalizeWidPx(8) },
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
  explanation: {
    textAlign: 'center',
    lineHeight: tipografy.sizeSubTitle * 1.5,
  },
});
