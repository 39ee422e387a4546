import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { StarsRating, Text, Touchable } from '@/_components';
import { CHAT_EVALUATION_ANSWER_STATUS } from '@/catalogue/orders/orderStatus';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import type { Pedido } from '@/records';
import { AvaliatePlaceServiceInChat } from './AvaliatePlaceServiceInChat';
import { ChatSatisfactionSurvey } from './ChatSatisfactionSurvey';

const SURVEY_AFTER = 1000;

type OrderChatEvaluationProps = { order: Pedido; updateOrder: () => void; style?: StyleProp<ViewStyle> };

/** What the person thinks of the place's answers in the chat about the order. */
export function OrderChatEvaluation({ order, updateOrder, style }: OrderChatEvaluationProps) {
  const { AWAITING, IGNORED } = CHAT_EVALUATION_ANSWER_STATUS;
  const { answerStatus, evaluation = 0 } = order.chatEvaluation ?? {};
  const [isSurveyVisible, setIsSurveyVisible] = useState(false);
  const [isRatingVisible, setIsRatingVisible] = useState(false);

  useEffect(() => {
    if (answerStatus !== AWAITING) return;
    const timer = setTimeout(() => setIsSurveyVisible(true), SURVEY_AFTER);
    return () => clearTimeout(timer);
  }, []);

  const canBeRated = answerStatus === IGNORED;
  return (
    <>
      <Touchable
        accessibilityRole={canBeRated ? 'button' : 'none'}
        disabled={!canBeRated}
        onPress={() => setIsRatingVisible(true)}
        style={[styles.row, style]}
      >
        <Text face="montserratSemiBold" style={styles.title}>
          Avaliação do atendimento
        </Text>
        <StarsRating starsFilled={evaluation} starSize={14} />
      </Touchable>
      <ChatSatisfactionSurvey
        order={order}
        updateOrder={updateOrder}
        isVisible={isSurveyVisible}
        onClose={() => setIsSurveyVisible(false)}
      />
      <AvaliatePlaceServiceInChat
        order={order}
        isVisible={isRatingVisible}
        onClose={() => setIsRatingVisible(false)}
        onAvaliateCallback={() => {
          updateOrder();
          setIsRatingVisible(false);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    minHeight: touchHeight(48),
    paddingHorizontal: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(8),
  },
  title: { flex: 1 },
});
