import { encodeQueryData } from '@/helpers/query';
import { withoutNulls } from '@/helpers/withoutNulls';
import { settings } from '@/platform/settings';
import type { ChatHistoryPage, ChatMessageItem, Id } from '@/records';

/** Milliseconds that a page may take. */
const PATIENCE = 25_000;

type HistoryRequest = {
  chatId: Id;
  /** The person's id in the chats. */
  userId: Id;
  apiToken: string;
  limit: number;
  /** Counted from the newest message. */
  offset: number;
};

type HistoryReply = { totalCount: number; messages: ChatMessageItem[] };

/** Sent without the app's own clients: a refusal here signs nobody out. */
export async function getMessages({ chatId, userId, apiToken, limit, offset }: HistoryRequest): Promise<HistoryReply> {
  const query = encodeQueryData({ offset, limit, usuarioId: userId });
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), PATIENCE);
  try {
    const reply = await fetch(`${settings.CHAT_API_URL}/chat/${chatId}/history?${query}`, {
      headers: { 'Content-type': 'application/json', Authorization: `Bearer ${apiToken}` },
      signal: patience.signal,
    });
    const body: Partial<ChatHistoryPage> & { message?: string } = withoutNulls(await reply.json());
    if (!reply.ok || !Array.isArray(body.mensagens)) throw new Error(`Erro ao buscar mensagens: ${body.message}`);
    return { totalCount: body.totalCount ?? 0, messages: body.mensagens };
  } finally {
    clearTimeout(timer);
  }
}
