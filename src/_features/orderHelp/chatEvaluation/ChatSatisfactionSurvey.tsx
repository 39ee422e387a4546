import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Text } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import type { Pedido } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { usePostChatFeedback } from '../queries/chatFeedback';
import { postRegisterExternalHelpChat } from '../queries/contactRecords';
import { ReasonPicker } from '../ReasonPicker';
import { getAvailableTopicsByOrder } from '../topics/orderHelpTopics';
import { AvaliatePlaceServiceInChat } from './AvaliatePlaceServiceInChat';

type ChatSatisfactionSurveyProps = {
  order: Pedido;
  updateOrder: () => void;
  onClose: () => void;
  isVisible?: boolean;
};

/** Whether the chat has solved the problem: if so it is rated, else there is more help. */
export function ChatSatisfactionSurvey({
  order,
  updateOrder,
  onClose,
  isVisible = false,
}: ChatSatisfactionSurveyProps) {
  const [isSolved, setIsSolved] = useState<boolean>();
  const { mutateAsync: postChatFeedback } = usePostChatFeedback();

  const closeWithoutAvaliate = () => {
    onClose();
    postChatFeedback({ chatId: order.chatId ?? '', feedbackRate: 0, orderId: order._id })
      // The order that is loaded next tells whether this was kept.
      .catch(() => undefined)
      .finally(updateOrder);
  };

  return (
    <>
      <Dialog visible={isVisible && !isSolved} handleClose={closeWithoutAvaliate} aria-label="Atendimento pelo chat">
        {isSolved === undefined ? (
          <View style={styles.question}>
            <Text look="title" color="brand20" accessibilityRole="header" style={styles.centred}>
              Seu problema foi resolvido pelo chat?
            </Text>
            <Text style={styles.centred}>
              Caso o seu problema não tenha sido resolvido a nossa{' '}
              <Text face="montserratSemiBold">equipe de suporte</Text> está pronta para te ajudar!
            </Text>
            <Button textOne="sim, foi resolvido" onPress={() => setIsSolved(true)} />
            <Button
              colorScheme="transparentPurple"
              textOne="não, preciso de ajuda"
              onPress={() => setIsSolved(false)}
            />
          </View>
        ) : (
          <SelectOrderProblem order={order} updateOrder={updateOrder} onSelectCallback={closeWithoutAvaliate} />
        )}
      </Dialog>
      <AvaliatePlaceServiceInChat
        order={order}
        isVisible={isVisible && isSolved === true}
        onClose={closeWithoutAvaliate}
        onAvaliateCallback={() => {
          updateOrder();
          onClose();
        }}
      />
    </>
  );
}

type SelectOrderProblemProps = { order: Pedido; updateOrder: () => void; onSelectCallback: () => void };

function SelectOrderProblem({ order, updateOrder, onSelectCallback }: SelectOrderProblemProps) {
  const navigation = useScreenNavigation();
  const [sigla, setSigla] = useState('');
  const topics = getAvailableTopicsByOrder(order);

  const goOn = () => {
    const chosen = topics.find(({ topic }) => topic.sigla === sigla);
    if (!chosen) return;
    onSelectCallback();
    postRegisterExternalHelpChat({ orderId: order._id, reason: sigla });
    navigation.navigate(ROOT_ROUTES.FEEDBACK, {
      screen: Routes.meuPedidoAjudaTopic,
      params: { pedido: order, updateOrder, topic: chosen.topic },
    });
  };

  return (
    <ReasonPicker
      reasons={topics.map(({ text, topic }) => ({ value: topic.sigla, text }))}
      selected={sigla}
      onSelect={setSigla}
      onContinue={goOn}
    />
  );
}

const styles = StyleSheet.create({
  question: { gap: normalizeWidPx(14) },
  centred: { textAlign: 'center' },
});
