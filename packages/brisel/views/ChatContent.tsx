import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ReloadLine } from '@/_components';
import { keyboard } from '@/platform/keyboard';
import type { ChatMessageItem, Id } from '@/records';
import { useChatContext } from '../ChatContext';
import { hasArrived, isUnread } from '../core/mergePage';
import { toPx } from '../theme/theme';
import { ChatMessage } from './ChatMessage';
import { MessageList } from './MessageList';
import { MessagesListPlaceholder } from './MessagesListPlaceholder';
import { ScrollDownButton } from './ScrollDownButton';
import { UserIsTypingIndicator } from './UserIsTypingIndicator';

/** Further from the newest message the person counts as reading older ones. */
const SCROLLED_AWAY = 248;

/**
 * The messages. While the history is loading, grey bubbles stand in its place. Below them are the messages that wait to
 * be sent and, once the chat is joined, those that have come in since.
 */
export function ChatContent() {
  const { isLoading, joinings, messages, userId } = useChatContext();
  const latest = messages.filter(({ mensagem }) => joinings > 0 || !hasArrived(mensagem)).reverse();
  return (
    <View style={styles.area}>
      {isLoading ? (
        <View style={styles.waiting}>
          <MessagesListPlaceholder />
          {latest.map(({ mensagem }) => (
            <ChatMessage key={mensagem._id} message={mensagem} isMessageSent={mensagem.sender._id === userId} />
          ))}
        </View>
      ) : (
        <Messages />
      )}
    </View>
  );
}

function Messages() {
  const { messages, userId, messagesListRef, isRecipientWriting, resendMessage, ...chat } = useChatContext();
  const { hasMoreMessages, hasPageFailed, getNextMessagesPage, isChatEnded } = chat;
  const [isLoadingOlder, setIsLoadingOlder] = useState(false);
  const [isScrolledAway, setIsScrolledAway] = useState(false);
  const [seen, setSeen] = useState<Id[]>([]);

  useReadReceipts(seen);

  const loadOlder = async () => {
    if (isLoadingOlder) return;
    setIsLoadingOlder(true);
    await getNextMessagesPage();
    setIsLoadingOlder(false);
  };

  const renderMessage = (item: ChatMessageItem, older: ChatMessageItem | undefined) => (
    <View style={older && { marginTop: toPx(older.mensagem.sender._id === item.mensagem.sender._id ? 4 : 20) }}>
      <ChatMessage
        message={item.mensagem}
        isMessageSent={item.mensagem.sender._id === userId}
        onResendMessage={isChatEnded ? undefined : resendMessage}
      />
    </View>
  );

  return (
    <>
      {isScrolledAway && <ScrollDownButton />}
      <MessageList
        ref={messagesListRef}
        messages={messages}
        renderMessage={renderMessage}
        newestEnd={isRecipientWriting ? <UserIsTypingIndicator /> : undefined}
        oldestEnd={
          isLoadingOlder ? (
            <MessagesListPlaceholder />
          ) : hasPageFailed ? (
            <ReloadLine text="Não foi possível carregar as mensagens." onReload={loadOlder} />
          ) : undefined
        }
        onScroll={(distance) => setIsScrolledAway(distance > SCROLLED_AWAY)}
        // A page that failed waits for a press: the list would ask for it again and again.
        onOldestReached={() => hasMoreMessages && !hasPageFailed && loadOlder()}
        onSeen={setSeen}
      />
      <Pressable accessible={false} tabIndex={-1} onPress={keyboard.dismiss} style={styles.rest} />
    </>
  );
}

/**
 * Tells the place which of its messages have been read. A receipt may get lost: until the server has confirmed one, it
 * is sent again when other messages come into view and when the chat is joined anew.
 */
function useReadReceipts(seen: Id[]) {
  const { messages, userId, readMessage, joinings } = useChatContext();
  const report = useEffectEvent(() => {
    for (const item of messages) {
      const { _id, sender } = item.mensagem;
      if (isUnread(item.mensagem) && sender._id !== userId && seen.includes(_id)) readMessage(item);
    }
  });
  useEffect(() => report(), [seen, joinings]);
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  waiting: { flex: 1, gap: toPx(4), justifyContent: 'flex-end', padding: toPx(8), overflow: 'hidden' },
  rest: { flexGrow: 1 },
});
