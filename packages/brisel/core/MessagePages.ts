import type { ChatMessageItem, ChatMessageRecord, Id } from '@/records';
import { pause } from '@/services/inTime';
import { getMessages } from './history';
import { hasArrived, isUnread, mergePage } from './mergePage';
import { beforeNextTry } from './nextTry';

const PAGE_SIZE = 30;

export type HistoryListeners = {
  onMessagesUpdate: (messages: ChatMessageItem[], hasMoreMessages: boolean, totalMessagesCount: number) => void;
  /** A page of the history is there. */
  onPage?: () => void;
  /** A page of the history did not load. */
  onError?: (error: Error) => void;
};

type Reader = { chatId: Id; userId: Id; apiToken: string };

/** The messages of one chat, newest first: pages of the server's history and what the channel has brought since. */
export class MessagePages {
  private totalMessagesCount = 0;
  private hasMoreMessages = false;
  /** Counts from 1. */
  private actualPage = 1;
  private pageUnderWay: Promise<void> | undefined;
  private isOver = false;
  private catchUps = 0;
  /**
   * The newest message when the newest page was last read. What is older has been read too, or comes with an older
   * page.
   */
  private newestRead: Id = '';
  /**
   * Messages that a page of the history has brought. The others came by events alone, and may stand in the wrong place.
   */
  private readonly inPlace = new Set<Id>();

  constructor(
    private readonly reader: Reader,
    private readonly listeners: HistoryListeners,
    /** Shown before the first page has loaded. */
    private messages: ChatMessageItem[] = [],
  ) {
    if (messages.length) this.update(messages);
  }

  /** Drops every reply that arrives later. */
  close(): void {
    this.isOver = true;
  }

  filter(test: (message: ChatMessageRecord) => boolean): ChatMessageItem[] {
    return this.messages.filter(({ mensagem }) => test(mensagem));
  }

  find(id: Id): ChatMessageItem | undefined {
    return this.messages.find(({ mensagem }) => mensagem._id === id);
  }

  /** The newest message that the server is known to have. */
  newestArrived(): Id {
    return this.messages.find(({ mensagem }) => hasArrived(mensagem))?.mensagem._id ?? '';
  }

  /** A message that is already there is replaced in its place. */
  put(item: ChatMessageItem): void {
    if (this.find(item.mensagem._id)) this.updateMessage(item);
    else this.update([item, ...this.messages]);
  }

  /** Replaces a message that is there, whole. */
  updateMessage(item: ChatMessageItem): void {
    if (!this.find(item.mensagem._id)) return;
    this.update(this.messages.map((one) => (one.mensagem._id === item.mensagem._id ? item : one)));
  }

  /** Two calls at once bring one page; after a failure the same page is asked for again. */
  getNextMessagesPage(): Promise<void> {
    this.pageUnderWay ??= this.readOlder()
      .catch((error) => {
        if (!this.isOver) this.listeners.onError?.(error);
      })
      .finally(() => {
        this.pageUnderWay = undefined;
      });
    return this.pageUnderWay;
  }

  /**
   * Fetches what was written while the app could not listen, at least back to the messages `since`, and returns the ids of
   * all that it read. Returns nothing when the chat has been left or a newer call does the work.
   */
  async catchUp(since: Id[]): Promise<Set<Id> | undefined> {
    this.catchUps += 1;
    const mine = this.catchUps;
    const isWanted = () => !this.isOver && mine === this.catchUps;
    for (let failures = 1; isWanted(); failures++) {
      if (this.actualPage === 1) await this.getNextMessagesPage();
      const missed = this.actualPage > 1 && isWanted() && (await this.readMissed(since).catch(() => undefined));
      if (missed && isWanted()) {
        this.newestRead = missed[0]?.mensagem._id ?? '';
        this.take(missed);
        return new Set(missed.map(({ mensagem }) => mensagem._id));
      }
      await pause(beforeNextTry(failures));
    }
  }

  private update(messages: ChatMessageItem[]): void {
    if (this.isOver) return;
    this.messages = messages;
    this.listeners.onMessagesUpdate(messages, this.hasMoreMessages, this.totalMessagesCount);
  }

  private take(history: ChatMessageItem[]): void {
    const merged = mergePage(this.messages, history, this.inPlace);
    for (const { mensagem } of history) this.inPlace.add(mensagem._id);
    this.update(merged);
  }

  private read(offset: number) {
    return getMessages({ ...this.reader, limit: PAGE_SIZE, offset });
  }

  private async readOlder(): Promise<void> {
    for (;;) {
      const offset = (this.actualPage - 1) * PAGE_SIZE;
      const { totalCount, messages } = await this.read(offset);
      if (this.isOver) return;
      if (!offset) this.newestRead = messages[0]?.mensagem._id ?? '';
      this.actualPage += 1;
      this.totalMessagesCount = totalCount;
      // Both numbers are from this reply: messages that have come in since would spoil the sum.
      this.hasMoreMessages = messages.length > 0 && offset + messages.length < totalCount;
      const before = this.messages.length;
      this.take(messages);
      const isNews = this.messages.length > before;
      this.listeners.onPage?.();
      // After many new messages this page may hold only known ones: then the next one is read as well.
      if (isNews || !this.hasMoreMessages) return;
    }
  }

  /**
   * Reads the history from its newest message back, until it holds every message in question: the newest one at the
   * last look, those that may stand in the wrong place, and the person's own that may have been read since. It also
   * ends with a message whose place is known, so that the others can be placed by it.
   */
  private async readMissed(since: Id[]): Promise<ChatMessageItem[]> {
    const missed: ChatMessageItem[] = [];
    const isOwnUnread = (message: ChatMessageRecord) => message.sender._id === this.reader.userId && isUnread(message);
    const doubtful = this.filter(
      (message) => isOwnUnread(message) || (hasArrived(message) && !this.inPlace.has(message._id)),
    );
    const wanted = new Set([this.newestRead, ...since, ...doubtful.map(({ mensagem }) => mensagem._id)]);
    for (;;) {
      const { totalCount, messages } = await this.read(missed.length);
      missed.push(...messages);
      for (const { mensagem } of messages) wanted.delete(mensagem._id);
      const oldest = messages.at(-1)?.mensagem._id ?? '';
      const isAnchored = this.inPlace.has(oldest) || !this.find(oldest);
      if ((!wanted.size && isAnchored) || !messages.length || missed.length >= totalCount) return missed;
    }
  }
}
