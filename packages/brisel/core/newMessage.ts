import type { ChatMessageItem, ChatParticipant, Id } from '@/records';
import { MESSAGE_STATUS } from './statuses';

export function newMessage(
  conteudo: string,
  chatId: Id,
  sender: ChatParticipant,
  receiver: ChatParticipant,
): ChatMessageItem {
  const now = new Date().toISOString();
  return {
    mensagem: {
      _id: generateObjectId(),
      chatId,
      conteudo,
      createdAt: now,
      enviadaAt: now,
      updatedAt: now,
      registradaAt: now,
      status: MESSAGE_STATUS.PENDENTE,
      sender,
      receiver: { _id: receiver._id, externalId: receiver.externalId },
    },
  };
}

/** The second of its making in 8 hexadecimal digits, then 16 random ones. */
function generateObjectId(): Id {
  const second = Math.floor(Date.now() / 1000).toString(16);
  return Array.from({ length: 16 }, () => Math.floor(Math.random() * 16).toString(16)).reduce(
    (id, digit) => id + digit,
    second,
  );
}
