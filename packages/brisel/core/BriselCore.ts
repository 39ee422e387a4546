import { withoutNulls } from '@/helpers/withoutNulls';
import type { JoiningError, RealtimeChannel, RealtimeClient } from '@/platform/realtime';
import type { ChatErrorEvent, ChatMessageItem, ChatMessageRecord, ChatRecord, Id } from '@/records';
import type { ListenEvents, TriggerEvents } from './events';
import { type HistoryListeners, MessagePages } from './MessagePages';
import { hasArrived } from './mergePage';
import { newMessage } from './newMessage';
import { beforeNextTry } from './nextTry';
import { MESSAGE_STATUS } from './statuses';

export type Credentials = {
  /** The session's token. */
  apiToken: string;
  /** Lets the person into this chat's channel. */
  accessToken: string;
  /** The person's id in the chats. */
  userId: Id;
  externalUserId?: string;
};

type Connection = HistoryListeners & {
  chatId: Id;
  /** Called on every joining, also after a break. */
  onSuccessfulConnection?: () => void;
  /** Called on every failure, also when the chat will ask again by itself. */
  onErrorConnection?: () => void;
};

/** A message that the server has not answered yet, as it is sent. */
type UnderWay = {
  item: ChatMessageItem;
  /**
   * It was sent at least once, so it may have arrived. Otherwise it waits until the chat is joined, and behind earlier
   * messages.
   */
  hasLeft: boolean;
  /**
   * The newest message that the server had when this one was first sent. If this one has arrived, it stands after that.
   */
  after: Id;
};

/** Milliseconds. So long newer messages wait, at most, for the history to tell whether older ones have arrived. */
const LONGEST_DOUBT = 20_000;

type Unsent = { messages: ChatMessageItem[]; underWay: Map<Id, UnderWay> };

/** What a person wrote and the server does not have, by chat, for when they leave and come back. */
const unsent = new Map<Id, Unsent>();

/** The person's side of one chat with a place: its channel and its messages. It knows no screen. */
export abstract class BriselCore {
  private pusher: RealtimeClient | undefined;
  private channel: RealtimeChannel | undefined;
  private chatId: Id = '';
  private pages: MessagePages | undefined;
  /** In the order of writing. */
  private readonly underWay = new Map<Id, UnderWay>();
  /**
   * Runs after a break, while nobody knows whether the last messages have arrived. Newer ones wait, so that none
   * overtakes them.
   */
  private doubt: ReturnType<typeof setTimeout> | undefined;
  private writingUsers: Id[] = [];
  /** The server does not let the person into this chat. */
  private isRefused = false;
  /** Failed tries to join since the last successful one. */
  private failures = 0;
  private nextTry: ReturnType<typeof setTimeout> | undefined;

  constructor(protected readonly credentials: Credentials) {
    this.pusher = this.createPusher();
  }

  protected abstract createPusher(): RealtimeClient;

  /** To be called once for each core. */
  connectChat({ chatId, onSuccessfulConnection, onErrorConnection, ...listeners }: Connection): void {
    if (!this.pusher) return;
    const { apiToken, userId } = this.credentials;
    const kept = unsent.get(chatId);
    for (const [id, message] of kept?.underWay ?? []) this.underWay.set(id, message);
    const pages = new MessagePages({ chatId, userId, apiToken }, listeners, kept?.messages);
    this.pages = pages;
    this.chatId = chatId;
    this.channel = this.pusher.subscribe(`private-channel-${chatId}`);
    this.channel.bind('pusher:subscription_succeeded', () => {
      const uncertain = this.unanswered();
      this.isRefused = false;
      this.failures = 0;
      this.writingUsers = [];
      onSuccessfulConnection?.();
      this.endDoubt();
      if (uncertain.length) this.doubt = setTimeout(() => this.giveUp(), LONGEST_DOUBT);
      else this.sendWaiting();
      this.trigger('USUARIO_ONLINE', { usuario: { _id: userId } });
      void this.catchUp(pages, uncertain);
    });
    this.channel.bind('pusher:subscription_error', ({ status }: JoiningError) => {
      this.onJoiningFailed(status);
      onErrorConnection?.();
    });
    this.pusher.onUnavailable((isForNow) => {
      if (!isForNow) this.fail(this.underWay.values());
      onErrorConnection?.();
    });
    this.on('MENSAGEM_RECEBIDA', (item) => pages.put(item));
    this.on('MENSAGEM_REGISTRADA', (item) => this.updateMessage(item));
    this.on('MENSAGEM_LIDA', (item) => this.updateMessage(item));
    this.on('ERROR_ENVIAR_MENSAGEM', (refusal) => this.onMessageSentError(refusal));
    this.on('DESTINATARIO_ESCREVENDO', ({ usuarios }) => {
      this.writingUsers = usuarios.usuarios;
    });
    void pages.getNextMessagesPage();
  }

  /** Leaves the channel. The messages stay, and older ones can still be loaded. */
  disconnectChat(): void {
    this.trigger('USUARIO_OFFLINE', { usuario: { _id: this.credentials.userId } });
    clearTimeout(this.nextTry);
    this.endDoubt();
    this.channel?.leave();
    this.channel = undefined;
  }

  /** Closes the connection for good. */
  disconnect(): void {
    this.disconnectChat();
    this.pusher?.disconnect();
    this.pusher = undefined;
  }

  /** Ends the core: its listeners hear nothing more of what is still under way. */
  close(): void {
    this.disconnect();
    const { chatId, pages, underWay } = this;
    // A message that arrived at its second try may still carry `isResendAllowed`: its status comes first.
    const isUnsent = (message: ChatMessageRecord) =>
      !hasArrived(message) && (message.isResendAllowed || underWay.has(message._id));
    if (pages) unsent.set(chatId, { messages: pages.filter(isUnsent), underWay });
    pages?.close();
  }

  /** Returns the function that removes the listener. A chat that has been left brings no events. */
  on<Name extends keyof ListenEvents>(event: Name, listener: (data: ListenEvents[Name]) => void): () => void {
    const { channel } = this;
    const hear = (data: ListenEvents[Name]) => listener(withoutNulls(data));
    channel?.bind(event, hear);
    return () => channel?.unbind(event, hear);
  }

  sendMessage(message: string, chatInfo: ChatRecord): ChatMessageItem {
    if (!message) throw new Error('Message cannot be empty');
    const { userId, externalUserId = '' } = this.credentials;
    const receiver = chatInfo.usuarios.find(({ _id }) => _id !== userId);
    if (!receiver) throw new Error('Receiver not found');
    if (!this.channel) throw new Error("Channel hasn't been initialized yet.");
    this.stopIsWriting();
    const item = newMessage(message, chatInfo._id, { _id: userId, externalId: externalUserId }, receiver);
    const isInVain = this.isRefused || this.pusher?.isUnavailable();
    if (isInVain) this.channel.rejoin();
    else this.send(item);
    const stored = isInVain ? failed(item, true) : item;
    this.pages?.put(stored);
    return stored;
  }

  /** Where a new message would fail at once, this one waits for one more try to join the chat. */
  resendMessage(item: ChatMessageItem): void {
    const { _id, status, sender } = item.mensagem;
    if (!this.channel || status !== MESSAGE_STATUS.FALHA || sender._id !== this.credentials.userId) return;
    // The second half of a double press: on the screen the message still counts as failed.
    if (this.underWay.has(_id)) return;
    this.send(item);
    this.pages?.updateMessage({ mensagem: { ...item.mensagem, status: MESSAGE_STATUS.PENDENTE } });
  }

  readMessage(item: ChatMessageItem): void {
    this.trigger('LER_MENSAGEM', item);
  }

  setIsWriting(): void {
    const { userId } = this.credentials;
    if (this.writingUsers.includes(userId)) return;
    this.trigger('REMETENTE_ESCREVENDO', { usuarios: [...this.writingUsers, userId] });
  }

  stopIsWriting(): void {
    const usuarios = this.writingUsers.filter((id) => id !== this.credentials.userId);
    this.trigger('REMETENTE_ESCREVENDO', { usuarios });
  }

  async getNextMessagesPage(): Promise<void> {
    await this.pages?.getNextMessagesPage();
  }

  /**
   * Reads what no event tells: what the person has written on another phone, and whether their last messages arrived before
   * the chat was left.
   */
  lookAgain(): void {
    if (this.pages) void this.catchUp(this.pages, this.unanswered());
  }

  private unanswered(): UnderWay[] {
    return [...this.underWay.values()].filter(({ hasLeft }) => hasLeft);
  }

  private trigger<Name extends keyof TriggerEvents>(event: Name, data: TriggerEvents[Name]): boolean {
    return this.channel?.trigger(`client-${event}`, data) ?? false;
  }

  private send(item: ChatMessageItem): void {
    const hasLeft = !this.doubt && this.trigger('ENVIAR_MENSAGEM', item);
    const { _id } = item.mensagem;
    const after = this.underWay.get(_id)?.after ?? this.pages?.newestArrived() ?? '';
    this.underWay.set(_id, { item, hasLeft, after });
    if (!hasLeft) this.channel?.rejoin();
  }

  private sendWaiting(): void {
    const waiting = [...this.underWay.values()].filter(({ hasLeft }) => !hasLeft);
    if (waiting.length) this.stopIsWriting();
    for (const { item } of waiting) this.send(item);
  }

  private updateMessage(item: ChatMessageItem): void {
    this.underWay.delete(item.mensagem._id);
    this.pages?.updateMessage(item);
  }

  private onMessageSentError({ mensagem }: ChatErrorEvent): void {
    const item = mensagem && this.pages?.find(mensagem._id);
    if (item) this.updateMessage(failed(item, false));
  }

  private fail(messages: Iterable<UnderWay>): void {
    for (const { item } of messages) {
      const shown = this.pages?.find(item.mensagem._id);
      if (shown && !hasArrived(shown.mensagem)) this.updateMessage(failed(shown, true));
    }
  }

  private endDoubt(): void {
    clearTimeout(this.doubt);
    this.doubt = undefined;
  }

  private giveUp(): void {
    this.endDoubt();
    this.fail(this.unanswered());
    this.sendWaiting();
  }

  private onJoiningFailed(status: number | undefined): void {
    clearTimeout(this.nextTry);
    this.isRefused = status === 401 || status === 403;
    if (this.isRefused) {
      this.fail(this.underWay.values());
      return;
    }
    this.failures += 1;
    this.nextTry = setTimeout(() => this.channel?.rejoin(), beforeNextTry(this.failures));
  }

  /** Sends again what was sent before a break and has not arrived, and then what was written since. */
  private async catchUp(pages: MessagePages, uncertain: UnderWay[]): Promise<void> {
    const found = await pages.catchUp(uncertain.map(({ after }) => after));
    if (!found) return;
    for (const message of uncertain) {
      const { _id } = message.item.mensagem;
      if (found.has(_id)) this.underWay.delete(_id);
      else if (this.underWay.has(_id)) this.underWay.set(_id, { ...message, hasLeft: false });
    }
    this.endDoubt();
    // The chat may have ended since: it takes no more messages.
    if (this.channel) this.sendWaiting();
    else this.fail(this.underWay.values());
  }
}

const failed = ({ mensagem }: ChatMessageItem, isResendAllowed: boolean): ChatMessageItem => ({
  mensagem: { ...mensagem, status: MESSAGE_STATUS.FALHA, isResendAllowed },
});
