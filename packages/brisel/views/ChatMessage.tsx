import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, Touchable } from '@/_components';
import type { ChatMessageItem, ChatMessageRecord, ChatMessageStatus } from '@/records';
import { MESSAGE_STATUS } from '../core/statuses';
import { ChatText } from '../theme/ChatText';
import { getDateHourFormatted } from '../theme/format';
import { colors, toPx } from '../theme/theme';

type ChatMessageProps = {
  message: ChatMessageRecord;
  /** Written by the person who holds the phone. */
  isMessageSent: boolean;
  /** None in a chat that has ended: nothing can be sent there any more. */
  onResendMessage?: (item: ChatMessageItem) => void;
};

/** The list renders all its messages whenever one comes in; `memo` draws only those that have changed. */
export const ChatMessage = memo(({ message, isMessageSent, onResendMessage }: ChatMessageProps) => {
  const { conteudo, createdAt, status, isResendAllowed } = message;
  const hasFailed = status === MESSAGE_STATUS.FALHA;
  return (
    <View style={[bubble.box, isMessageSent ? bubble.sent : bubble.received, hasFailed && styles.failed]}>
      <ChatText size="body" selectable>
        {conteudo}
      </ChatText>
      <View style={styles.foot}>
        <ChatText size="small">{getDateHourFormatted(createdAt)}</ChatText>
        {isMessageSent && <MessageStatusIcon status={status} />}
        {isMessageSent && hasFailed && isResendAllowed && onResendMessage && (
          <Touchable hitSlop={16} onPress={() => onResendMessage({ mensagem: message })}>
            <ChatText size="caption" family="semiBold" color="secondaryMedium" style={styles.link}>
              Tentar novamente
            </ChatText>
          </Touchable>
        )}
      </View>
    </View>
  );
});

type Sign = { name: IconName; label: string; color: string };

const SIGNS: Partial<Record<ChatMessageStatus, Sign>> = {
  PENDENTE: { name: 'schedule', label: 'Enviando', color: colors.neutralColorLowLightest },
  ENVIADA: { name: 'check', label: 'Enviada', color: colors.neutralColorLowLightest },
  REGISTRADA: { name: 'check', label: 'Enviada', color: colors.neutralColorLowLightest },
  FALHA: { name: 'error-outline', label: 'Não enviada', color: colors.secondaryMedium },
  LIDA: { name: 'done-all', label: 'Lida', color: colors.primaryMedium },
};

function MessageStatusIcon({ status }: { status: ChatMessageStatus }) {
  const sign = SIGNS[status];
  if (!sign) return null;
  return (
    <View role="img" aria-label={sign.label}>
      <Icon name={sign.name} size={toPx(11)} color={sign.color} />
    </View>
  );
}

/** The bubbles of the two sides, also for the dots that show while the place is writing. */
export const bubble = StyleSheet.create({
  box: {
    minWidth: toPx(56),
    maxWidth: toPx(300),
    paddingVertical: toPx(8),
    paddingHorizontal: toPx(10),
    borderWidth: 1,
    borderRadius: toPx(12),
  },
  sent: {
    alignSelf: 'flex-end',
    borderBottomRightRadius: 0,
    borderColor: colors.neutralColorHighMedium,
    backgroundColor: colors.neutralColorHighLightest,
  },
  received: {
    alignSelf: 'flex-start',
    borderBottomLeftRadius: 0,
    borderColor: colors.neutralColorHighDark,
    backgroundColor: colors.neutralColorHighMedium,
  },
});

const styles = StyleSheet.create({
  failed: { borderColor: colors.secondaryMedium },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: toPx(4), marginTop: toPx(2) },
  link: { textDecorationLine: 'underline' },
});
