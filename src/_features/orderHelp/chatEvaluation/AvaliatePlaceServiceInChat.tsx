import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, InputTextArea, StarsRating, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { Pedido } from '@/records';
import { useSending } from '@/services/hooks';
import { useAppDispatch } from '@/store';
import { tellFailure } from '@/store/actions/noticeActions';
import { usePostChatFeedback } from '../queries/chatFeedback';

const LONGEST_REASON = 200;

type AvaliatePlaceServiceInChatProps = {
  order: Pedido;
  /** Called when the server has the rating. */
  onAvaliateCallback: () => void;
  /** Called when the person leaves without rating. */
  onClose: () => void;
  isVisible?: boolean;
};

export function AvaliatePlaceServiceInChat({
  order: { _id, chatId = '' },
  onAvaliateCallback,
  onClose,
  isVisible = false,
}: AvaliatePlaceServiceInChatProps) {
  const dispatch = useAppDispatch();
  const [rate, setRate] = useState<number>();
  const [reason, setReason] = useState('');
  const { isSending, send } = useSending();
  const { mutateAsync: postChatFeedback } = usePostChatFeedback();

  const avaliate = async () => {
    if (!rate) return;
    const feedback = { chatId, feedbackRate: rate, feedbackDescription: reason || undefined, orderId: _id };
    try {
      await postChatFeedback(feedback);
    } catch {
      // What was filled in stays, and can be sent again.
      dispatch(tellFailure());
      return;
    }
    onAvaliateCallback();
  };

  return (
    <Dialog
      visible={isVisible}
      handleClose={onClose}
      isHandleCloseDisabled={isSending}
      aria-label="Avaliação do atendimento"
      contentContainerStyle={styles.content}
    >
      <Text look="title" color="brand20" accessibilityRole="header" style={styles.centred}>
        Como você avalia o atendimento da loja pelo chat?
      </Text>
      <Text style={styles.centred}>Sua opinião é muito importante para o estabelecimento!</Text>
      <StarsRating starsFilled={rate ?? 0} onPress={setRate} starSize={28} marginHorizontal={normalizeWidPx(4)} />
      <View style={styles.wide}>
        <InputTextArea
          placeholder="Nos conte o motivo da sua nota"
          value={reason}
          onChangeText={(text) => setReason(text.slice(0, LONGEST_REASON))}
          height={normalizeWidPx(110)}
        />
        <Text look="small" style={styles.counter}>
          {`${reason.length}/${LONGEST_REASON} caracteres`}
        </Text>
      </View>
      <Button
        textOne="avaliar"
        disabled={!rate}
        loading={isSending}
        onPress={() => send(avaliate)}
        style={styles.wide}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: normalizeWidPx(14),
  },
  centred: { textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
  counter: { marginTop: normalizeWidPx(6), textAlign: 'right' },
});
