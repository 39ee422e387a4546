import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dialog, DialogWarning, InputTextArea, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { DeleteAccountButton } from './DeleteAccountButton';

type Question = { title?: string; description?: string; onConfirm: (typedReason: string) => void };

type DeleteAccountTypeYourReasonModalProps = Question & { visible: boolean; onClose: () => void };

/** Asks for the reason in the person's own words. A tap beside it would lose them, so that only the cross closes it. */
export const DeleteAccountTypeYourReasonModal = ({
  visible,
  onClose,
  ...question
}: DeleteAccountTypeYourReasonModalProps) => (
  <Dialog
    testID="delete-account-type-your-reason-modal"
    visible={visible}
    position="center"
    scrollEnabled
    handleClose={onClose}
    aria-label={question.title ?? ''}
  >
    <OwnWords {...question} />
  </Dialog>
);

const LONGEST_REASON = 250;

function OwnWords({ title, description, onConfirm }: Question) {
  const [typedReason, setTypedReason] = useState('');
  const [isMissing, setIsMissing] = useState(false);
  const closeWarning = () => setIsMissing(false);
  return (
    <View style={styles.card}>
      <Text look="title" style={styles.centred}>
        {title}
      </Text>
      <Text style={styles.centred}>{description}</Text>
      <InputTextArea
        placeholder="Escreva aqui..."
        maxLength={LONGEST_REASON}
        value={typedReason}
        onChangeText={setTypedReason}
      />
      <DeleteAccountButton
        testID="type-your-reason-delete-account-button"
        textOne="avançar"
        disabledStyleWithInteraction={typedReason === ''}
        onPress={() => (typedReason === '' ? setIsMissing(true) : onConfirm(typedReason))}
      />
      <DialogWarning
        visible={isMissing}
        position="center"
        handleClose={closeWarning}
        title="Ops!"
        description={
          <Text>
            Você precisa escrever no campo abaixo <Text face="montserratBold">o motivo da sua exclusão.</Text>
          </Text>
        }
        primaryButton={{ textOne: 'entendi', onPress: closeWarning }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: normalizeWidPx(16) },
  centred: { textAlign: 'center' },
});
