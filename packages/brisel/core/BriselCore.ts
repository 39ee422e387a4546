import { withoutNulls } from '@/helpers/withoutNulls';
import type { RealtimeChannel, RealtimeClient } from '@/platform/realtime';
import type { ChatErrorEvent, ChatMessageItem, ChatMessageRecord, ChatParticipant, ChatRecord, Id } from '@/records';
import type { ListenEvents, TriggerEvents } from './events';
import { MessagePages, type MessagesListener } from './MessagePages';
import { hasArrived } from './mergePage';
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

type Connection = {
  chatId: Id;
  /** Called on every joining, also after a break. */
  onSuccessfulConnection?: () => void;
  onErrorConnection?: () => void;
  onMessagesUpdate: MessagesListener;
  /** A page of the history did not load. */
  onError?: (error: Error) => void;
};

/** What a person wrote and the server does not have, by chat, for when they leave and come back. */
const unsent = new Map<Id, ChatMessageItem[]>();

/** The person's side of one chat with a place: its channel and its messages. It knows no screen. */
export abstract class BriselCore {
  private pusher: RealtimeClient | undefined;
  private channel: RealtimeChannel | undefined;
  private chatId: Id = '';
  private pages: MessagePages | undefined;
  /** Sent, and nothing heard of them yet. */
  private readonly unanswered = new Set<Id>();
  private writingUsers: Id[] = [];

  constructor(protected readonly credentials: Credentials) {
    this.pusher = this.createPusher();
  }

  protected abstract createPusher(): RealtimeClient;

  /** To be called once for each core. */
  connectChat({ chatId, onSuccessfulConnection, onErrorConnection, onMessagesUpdate, onError }: Connection): void {
    if (!this.pusher) return;
    const { apiToken, userId } = this.credentials;
    const kept = unsent.get(chatId) ?? [];
    // A message that was being sent again when the chat was closed may not have arrived either.
    for (const { mensagem } of kept) if (mensagem.status === MESSAGE_STATUS.PENDENTE) this.unanswered.add(mensagem._id);
    const pages = new MessagePages({ chatId, userId, apiToken }, onMessagesUpdate, (error) => onError?.(error), kept);
    this.pages = pages;
    this.chatId = chatId;
    this.channel = this.pusher.subscribe(`private-channel-${chatId}`);
    this.channel.bind('pusher:subscription_succeeded', () => {
      const uncertain = [...this.unanswered];
      this.writingUsers = [];
      onSuccessfulConnection?.();
      this.trigger('USUARIO_ONLINE', { usuario: { _id: userId } });
      void this.catchUp(pages, uncertain);
    });
    if (onErrorConnection) {
      this.channel.bind('pusher:subscription_error', onErrorConnection);
      this.pusher.onUnavailable(onErrorConnection);
    }
    this.on('MENSAGEM_RECEBIDA', (item) => pages.put(item));
    this.on('MENSAGEM_REGISTRADA', (item) => this.updateMessage(item));
    this.on('MENSAGEM_LIDA', (item) => this.updateMessage(item));
    this.on('ERROR_ENVIAR_MENSAGEM', (refusal) => this.onMessageSentError(refusal));
    this.on('DESTINATARIO_ESCREVENDO', ({ usuarios }) => {
      this.writingUsers = usuarios.usuarios;
    });
    void pages.getNextMessagesPage();
  }

  /** Leaves the channel. What was written stays, and so does the way to the older messages. */
  disconnectChat(): void {
    this.trigger('USUARIO_OFFLINE', { usuario: { _id: this.credentials.userId } });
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
    const { chatId, pages, unanswered } = this;
    // A message that arrived at its second try may still carry `isResendAllowed`: its status comes first.
    const isUnsent = (message: ChatMessageRecord) =>
      !hasArrived(message) && (message.isResendAllowed || unanswered.has(message._id));
    if (pages) unsent.set(chatId, pages.filter(isUnsent));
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
    const stored = this.send(item) ? item : failed(item, true);
    this.pages?.put(stored);
    return stored;
  }

  resendMessage(item: ChatMessageItem): void {
    const { status, sender } = item.mensagem;
    if (status !== MESSAGE_STATUS.FALHA || sender._id !== this.credentials.userId || !this.send(item)) return;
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

  private trigger<Name extends keyof TriggerEvents>(event: Name, data: TriggerEvents[Name]): boolean {
    return this.channel?.trigger(`client-${event}`, data) ?? false;
  }

  private send(item: ChatMessageItem): boolean {
    const isSent = this.trigger('ENVIAR_MENSAGEM', item);
    if (isSent) this.unanswered.add(item.mensagem._id);
    else this.channel?.rejoin();
    return isSent;
  }

  private updateMessage(item: ChatMessageItem): void {
    this.unanswered.delete(item.mensagem._id);
    this.pages?.updateMessage(item);
  }

  private onMessageSentError({ mensagem }: ChatErrorEvent): void {
    const item = mensagem && this.pages?.find(mensagem._id);
    if (item) this.updateMessage(failed(item, false));
  }

  /** A message that was on its way when the connection broke has either arrived or can be sent again. */
  private async catchUp(pages: MessagePages, uncertain: Id[]): Promise<void> {
    const found = await pages.catchUp();
    if (!found) return;
    for (const id of uncertain) {
      if (!this.unanswered.delete(id) || found.has(id)) continue;
      const item = pages.find(id);
      if (item && !hasArrived(item.mensagem)) pages.updateMessage(failed(item, true));
    }
  }
}

const failed = ({ mensagem }: ChatMessageItem, isResendAllowed: boolean): ChatMessageItem => ({
  mensagem: { ...mensagem, status: MESSAGE_STATUS.FALHA, isResendAllowed },
});

function newMessage(conteudo: string, chatId: Id, sender: ChatParticipant, receiver: ChatParticipant): ChatMessageItem {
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
