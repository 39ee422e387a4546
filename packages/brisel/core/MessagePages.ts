import type { ChatMessageItem, ChatMessageRecord, Id } from '@/records';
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
  /** Messages known before the oldest break that has not been caught up with. */
  private known: Set<Id> | undefined;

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
   * Fetches what was written while the app could not listen, and returns the ids of all that it read: the `sent`
   * messages that have arrived are among them. Returns nothing when the chat has been left or a newer call does the
   * work.
   */
  async catchUp(sent: Id[]): Promise<Set<Id> | undefined> {
    this.catchUps += 1;
    const mine = this.catchUps;
    const isWanted = () => !this.isOver && mine === this.catchUps;
    for (let failures = 1; isWanted(); failures++) {
      if (this.actualPage === 1) await this.getNextMessagesPage();
      if (this.actualPage > 1) this.known ??= this.knownBefore(sent);
      const missed = isWanted() && this.known && (await this.readMissed(this.known).catch(() => undefined));
      if (missed && isWanted()) {
        this.known = undefined;
        this.update(mergePage(this.messages, missed));
        return new Set(missed.map(({ mensagem }) => mensagem._id));
      }
      await new Promise((resolve) => setTimeout(resolve, beforeNextTry(failures)));
    }
  }

  private update(messages: ChatMessageItem[]): void {
    if (this.isOver) return;
    this.messages = messages;
    this.listeners.onMessagesUpdate(messages, this.hasMoreMessages, this.totalMessagesCount);
  }

  private read(offset: number) {
    return getMessages({ ...this.reader, limit: PAGE_SIZE, offset });
  }

  private async readOlder(): Promise<void> {
    for (;;) {
      const offset = (this.actualPage - 1) * PAGE_SIZE;
      const { totalCount, messages } = await this.read(offset);
      if (this.isOver) return;
      this.actualPage += 1;
      this.totalMessagesCount = totalCount;
      // Counted within this reply alone: messages that have come in since say nothing about older ones.
      this.hasMoreMessages = messages.length > 0 && offset + messages.length < totalCount;
      const merged = mergePage(this.messages, messages);
      const isNews = merged.length > this.messages.length;
      this.update(merged);
      this.listeners.onPage?.();
      // Many new messages push a whole page of known ones back.
      if (isNews || !this.hasMoreMessages) return;
    }
  }

  /** The messages that the server had told before the person wrote the oldest of the `sent` ones. */
  private knownBefore(sent: Id[]): Set<Id> {
    const oldestSent = this.messages.findLastIndex(({ mensagem }) => sent.includes(mensagem._id));
    const older = this.messages.slice(oldestSent + 1).filter(({ mensagem }) => hasArrived(mensagem));
    return new Set(older.map(({ mensagem }) => mensagem._id));
  }

  /**
   * Reads from the newest message back to a known one, and on to the oldest of the person's own that the place may
   * have read since.
   */
  private async readMissed(known: Set<Id>): Promise<ChatMessageItem[]> {
    const missed: ChatMessageItem[] = [];
    const isOwnUnread = (message: ChatMessageRecord) => message.sender._id === this.reader.userId && isUnread(message);
    const unread = new Set(this.filter(isOwnUnread).map(({ mensagem }) => mensagem._id));
    let reachesKnown = false;
    for (;;) {
      const { totalCount, messages } = await this.read(missed.length);
      missed.push(...messages);
      for (const { mensagem } of messages) {
        unread.delete(mensagem._id);
        reachesKnown ||= known.has(mensagem._id);
      }
      if ((reachesKnown && !unread.size) || !messages.length || missed.length >= totalCount) return missed;
    }
  }
}
