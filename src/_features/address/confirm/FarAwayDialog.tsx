import { StyleSheet } from 'react-native';
import { Button, Dialog, Text } from '@/_components';
import { normalizeWidPx, tipografy } from '@/config/theme';

type FarAwayDialogProps = { visible: boolean; isSaving: boolean; onSave: () => void; onClose: () => void };

export const FarAwayDialog = ({ visible, isSaving, onSave, onClose }: FarAwayDialogProps) => (
  <Dialog
    visible={visible}
    handleClose={onClose}
    accessibilityLabel="Confirmar localização"
    contentContainerStyle={styles.content}
  >
    <Text look="name" size="sizeTitle01" style={styles.question}>
      Você está muito longe do endereço. Deseja salvar mesmo assim?
    </Text>
    <Button textOne="salvar mesmo assim" disabled={isSaving} onPress={onSave} />
    <Button colorScheme="transparentPurple" textOne="cancelar" onPress={onClose} />
  </Dialog>
);

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(12), paddingHorizontal: normalizeWidPx(24), paddingBottom: normalizeWidPx(16) },
  question: {
    marginBottom: normalizeWidPx(8),
    textAlign: 'center',
    lineHeight: tipografy.sizeTitle01 * 1.4,
  },
});
