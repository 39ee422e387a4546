import type { ApiResponse, Id } from '@/records';
import { listOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';

type SentCard = { lastNumber: string; cardsBefore: Id[]; truncatedCard?: string; isUnanswered?: boolean };

type Saved = ApiResponse & { truncatedCard?: string };

const readCards = async () => listOf(await Requests.getCartoes());

const isSaved = async ({ lastNumber, cardsBefore }: SentCard): Promise<boolean> =>
  (await readCards()).some((card) => card.lastNumber === lastNumber && !cardsBefore.includes(card._id));

/**
 * Sends the cards of one form. When a reply is lost, the card may be saved all the same, and its test charge made: then the
 * person's cards tell, so that it is neither saved nor charged again.
 */
export function createCardSender() {
  let sent: SentCard | undefined;

  return {
    /**
     * Asked before an attempt: resolves to the card, if an earlier attempt has saved it after all. Fails while that
     * can't be found out.
     */
    async findSaved(number: string): Promise<{ truncatedCard?: string } | undefined> {
      const lastNumber = number.slice(-4);
      if (sent?.isUnanswered && sent.lastNumber === lastNumber) return (await isSaved(sent)) ? sent : undefined;
      const cards = await readCards().catch(() => undefined);
      sent = cards && { lastNumber, cardsBefore: cards.map(({ _id }) => _id) };
      return undefined;
    },

    async send<Reply extends ApiResponse>(save: () => Promise<Reply>, truncatedCard?: string): Promise<Reply | Saved> {
      const card = sent && { ...sent, truncatedCard, isUnanswered: true };
      sent = card;
      const isSavedAnyway = async () => card !== undefined && (await isSaved(card).catch(() => false));
      try {
        const reply = await save();
        // A phone may send a request again by itself: the server then refuses the card that it has just saved.
        if (!reply.r && (await isSavedAnyway())) return { r: true, truncatedCard };
        sent = undefined;
        return reply;
      } catch (failure) {
        if (await isSavedAnyway()) return { r: true, truncatedCard };
        throw failure;
      }
    },
  };
}

export type CardSender = ReturnType<typeof createCardSender>;
