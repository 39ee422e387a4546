import type { ApiResponse, Id } from '@/records';
import { listOf } from '@/services/dataOf';
import { isUnanswered, mayStillBeDone } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { currentSession, type Session } from '@/store/actions/auth/session';

type Saved = ApiResponse & { truncatedCard?: string };

type SentCard = {
  lastNumber: string;
  /** Missing when the cards could not be read before the attempt. */
  cardsBefore?: Id[];
  truncatedCard?: string;
  /** Fails when the answer was lost, and nobody knows what came of it. */
  outcome?: Promise<Saved>;
};

const readCards = async () => listOf(await Requests.getCartoes());

const isSaved = async ({ lastNumber, cardsBefore = [] }: SentCard): Promise<boolean> =>
  (await readCards()).some((card) => card.lastNumber === lastNumber && !cardsBefore.includes(card._id));

/**
 * Sends a person's cards. When a reply is lost, the card may be saved all the same, and its test charge made: then the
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
      const earlier = sent?.lastNumber === lastNumber ? sent : undefined;
      if (earlier?.outcome) {
        const reply = await earlier.outcome.catch((failure) => {
          const isOpen = earlier.cardsBefore || isUnanswered(failure);
          return isOpen ? undefined : { r: false };
        });
        if (reply?.r ?? (await isSaved(earlier))) return earlier;
        if (!reply) return undefined;
      }
      const cards = await readCards().catch(() => undefined);
      sent = { lastNumber, cardsBefore: cards?.map(({ _id }) => _id) };
      return undefined;
    },

    async send<Reply extends ApiResponse>(save: () => Promise<Reply>, truncatedCard?: string): Promise<Reply | Saved> {
      if (!sent) throw new Error('A card is looked for before it is sent');
      const card: SentCard = { ...sent, truncatedCard };
      const find = async (isLost: boolean) => {
        // The server also refuses a card that the person already had. Without their earlier cards, such a one would
        // seem to have been saved just now.
        if (!isLost && !card.cardsBefore) return undefined;
        return (await isSaved(card)) ? { r: true, truncatedCard } : undefined;
      };
      // An error of the server rarely hides a saved card. Without the earlier cards it counts as a refusal.
      const outcome = sendOnce<Reply | Saved>(save, find, card.cardsBefore ? mayStillBeDone : isUnanswered);
      const underWay = { ...card, outcome };
      sent = underWay;
      const reply = await outcome;
      // Another form may have begun with a card of its own meanwhile.
      if (sent === underWay) sent = undefined;
      return reply;
    },
  };
}

export type CardSender = ReturnType<typeof createCardSender>;

const senders = new WeakMap<Session, CardSender>();

/** One for the whole session: a form that is opened anew knows of the card that the one before has sent. */
export function currentCardSender(): CardSender {
  const session = currentSession();
  const sender = senders.get(session) ?? createCardSender();
  senders.set(session, sender);
  return sender;
}
