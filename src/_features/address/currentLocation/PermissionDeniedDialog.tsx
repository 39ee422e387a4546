import { StyleSheet } from 'react-native';
import { Button, Dialog, Text } from '@/_components';
import { normalizeWidPx, tipografy } from '@/config/theme';

type PermissionDeniedDialogProps = {
  visible: boolean;
  onOpenSettings: () => void;
  onClose: () => void;
};

export function PermissionDeniedDialog({ visible, onOpenSettings, onClose }: PermissionDeniedDialogProps) {
  return (
    <Dialog
      visible={visible}
      position="center"
      handleClose={onClose}
      accessibilityLabel="Acesso à localização"
      contentContainerStyle={styles.content}
    >
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Ops!{'\n'}
        <Text color="newBrandRed"> O acesso a localização foi negado</Text>
      </Text>
      <Text style={styles.question}>Você deseja permitir o acesso a localização nas configurações do seu celular?</Text>
      <Button textOne="permitir acesso a localização" onPress={onOpenSettings} />
      <Button colorScheme="transparentPurple" textOne="continuar sem localização" onPress={onClose} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(16), paddingHorizontal: normalizeWidPx(24), paddingBottom: normalizeWidPx(16) },
  title: {
    textAlign: 'center',
    lineHeight: tipografy.sizeTitle02 * 1.4,
  },
  question: {
    textAlign: 'center',
    lineHeight: tipografy.sizeSubTitle * 1.4,
  },
});
