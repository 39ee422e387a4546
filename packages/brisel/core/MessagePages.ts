import type { ChatMessageItem, ChatMessageRecord, Id } from '@/records';
import { getMessages } from './history';
import { hasArrived, isUnread, mergePage } from './mergePage';

const PAGE_SIZE = 30;
/** Milliseconds before what was missed is asked for again. */
const BEFORE_NEXT_TRY = 3000;

export type MessagesListener = (
  messages: ChatMessageItem[],
  hasMoreMessages: boolean,
  totalMessagesCount: number,
) => void;

type Reader = { chatId: Id; userId: Id; apiToken: string };

/** The messages of one chat, newest first: pages of the server's history and what the channel has brought since. */
export class MessagePages {
  private totalMessagesCount = 0;
  private hasMoreMessages = false;
  /** Counts from 1. */
  private actualPage = 1;
  private pageUnderWay: Promise<void> | undefined;
  private isOver = false;

  constructor(
    private readonly reader: Reader,
    private readonly onUpdate: MessagesListener,
    private readonly onError: (error: Error) => void,
    /** Shown before the first page has loaded. */
    private messages: ChatMessageItem[],
  ) {}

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
        if (!this.isOver) this.onError(error);
      })
      .finally(() => {
        this.pageUnderWay = undefined;
      });
    return this.pageUnderWay;
  }

  /** What was written while nobody listened, by its ids; none when the chat has been left. */
  async catchUp(): Promise<Set<Id> | undefined> {
    while (!this.isOver) {
      if (this.actualPage === 1) await this.getNextMessagesPage();
      const missed = this.actualPage > 1 && (await this.readMissed().catch(() => false as const));
      if (missed && !this.isOver) {
        this.update(mergePage(this.messages, missed));
        return new Set(missed.map(({ mensagem }) => mensagem._id));
      }
      await new Promise((resolve) => setTimeout(resolve, BEFORE_NEXT_TRY));
    }
  }

  private update(messages: ChatMessageItem[]): void {
    if (this.isOver) return;
    this.messages = messages;
    this.onUpdate(messages, this.hasMoreMessages, this.totalMessagesCount);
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
      // Many new messages push a whole page of known ones back.
      if (isNews || !this.hasMoreMessages) return;
    }
  }

  /**
   * Reads from the newest message back to one that was known before the break, and on to the oldest of the person's own
   * that the place may have read since.
   */
  private async readMissed(): Promise<ChatMessageItem[]> {
    const missed: ChatMessageItem[] = [];
    const isOwnUnread = (message: ChatMessageRecord) => message.sender._id === this.reader.userId && isUnread(message);
    const unread = new Set(this.filter(isOwnUnread).map(({ mensagem }) => mensagem._id));
    let reachesKnown = false;
    for (;;) {
      const { totalCount, messages } = await this.read(missed.length);
      missed.push(...messages);
      for (const { mensagem } of messages) {
        unread.delete(mensagem._id);
        const held = this.find(mensagem._id);
        reachesKnown ||= held !== undefined && hasArrived(held.mensagem);
      }
      if ((reachesKnown && !unread.size) || !messages.length || missed.length >= totalCount) return missed;
    }
  }
}
