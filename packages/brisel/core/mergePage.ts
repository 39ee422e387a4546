import type { ChatMessageItem, ChatMessageRecord, ChatMessageStatus, Id } from '@/records';
import { MESSAGE_STATUS } from './statuses';

/** How far a message has come. Of two statuses the further one holds: a page may be older than an event. */
const PROGRESS: Record<ChatMessageStatus, number> = {
  PENDENTE: 0,
  FALHA: 1,
  ENVIADA: 2,
  REGISTRADA: 2,
  LIDA: 3,
  EXCLUIDA: 4,
};

/** Whether the server has a message, as far as the person's side knows. */
export const hasArrived = ({ status }: ChatMessageRecord): boolean =>
  status !== MESSAGE_STATUS.PENDENTE && status !== MESSAGE_STATUS.FALHA;

/** The server has it, and nobody has read it yet. */
export const isUnread = ({ status }: ChatMessageRecord): boolean =>
  status === MESSAGE_STATUS.ENVIADA || status === MESSAGE_STATUS.REGISTRADA;

/**
 * Lays a page of the history over the messages that the app holds, both newest first. The order is the server's, since
 * the clocks of two phones differ; only messages that the server does not have yet are placed by their time.
 * Messages that are `inPlace` have come with a page before, and stay where they are. The others move next to their
 * neighbours on this page.
 */
export function mergePage(
  held: ChatMessageItem[],
  page: ChatMessageItem[],
  inPlace: ReadonlySet<Id>,
): ChatMessageItem[] {
  const merged = [...held];
  const oldest = page.at(-1);
  let older = merged.length;
  for (const item of [...page].reverse()) {
    const { _id, createdAt, status } = item.mensagem;
    const at = merged.findIndex(({ mensagem }) => mensagem._id === _id);
    const known = merged[at];
    const latest = known && PROGRESS[known.mensagem.status] > PROGRESS[status] ? known : item;
    // When many new messages have come, the oldest of this page may be one that the app holds already.
    const isPushedBack = item === oldest && known && hasArrived(known.mensagem);
    const isNext = !merged.slice(at + 1, older).some(({ mensagem }) => hasArrived(mensagem));
    if (known && at <= older && (inPlace.has(_id) || isPushedBack || isNext)) {
      merged[at] = latest;
      older = at;
      continue;
    }
    if (known) merged.splice(at, 1);
    if (known && at < older) older -= 1;
    for (let newer = merged[older - 1]; newer; newer = merged[older - 1]) {
      if (hasArrived(newer.mensagem) || newer.mensagem.createdAt > createdAt) break;
      older -= 1;
    }
    merged.splice(older, 0, latest);
  }
  return merged;
}
