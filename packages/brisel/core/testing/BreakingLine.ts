import Pusher from 'pusher-js';
import { settings } from '@/platform/settings';
import { pause } from '@/services/inTime';
import type { StoredChat } from '../../../../sandbox/data/chats';
import { receiveChatEvent } from '../../../../sandbox/routes/chatEvents';
import type { Database } from '../../../../sandbox/server/database';
import { pageOf } from '../../../../sandbox/server/paging';

const travelTime = () => Math.ceil(Math.random() * 400);

type Answer = (error: Error | null, data: unknown) => void;

/**
 * Carries what the chat's core and the marketplace send each other, without a network: a test that moves the clock itself
 * lives through minutes of breaks at once.
 */
export class BreakingLine {
  /** Chances that a request fails, gets no answer or gets it late. */
  troubles = { history: 0, authorisation: 0 };
  private deadUntil = 0;
  private readonly sockets = new Set<Socket>();

  constructor(
    private readonly db: Database,
    private readonly chat: StoredChat,
  ) {
    Object.assign(settings, { CHAT_API_URL: 'http://chat', CHAT_HOST: 'http://chat', CHAT_KEY: 'local' });
    Object.assign(Pusher.Runtime, {
      createWebSocket: () => this.connect(),
      getAuthorizers: () => ({ ajax: this.authorise }),
    });
    globalThis.fetch = this.readHistory as typeof fetch;
    db.announce = (channel, event, data) => {
      for (const socket of this.sockets) if (socket.isJoined) socket.tell(event, data, channel);
    };
  }

  /** Ends every connection; for so many milliseconds none stands again. The phone learns it at once, or not at all. */
  cut(ms: number, isSilent = false): void {
    this.deadUntil = Date.now() + ms;
    for (const socket of this.sockets) {
      socket.isDead = true;
      if (!isSilent) setTimeout(() => socket.onclose?.({ code: 1006 }));
    }
    this.sockets.clear();
  }

  /** Whatever the connections carry arrives so much later. */
  hold(ms: number): void {
    for (const socket of this.sockets) socket.freeAt = Math.max(socket.freeAt, Date.now() + ms);
  }

  private isDead(): boolean {
    return Date.now() < this.deadUntil;
  }

  private connect(): Socket {
    const socket = new Socket((channel, event, data) => receiveChatEvent(this.db, channel, event, data));
    socket.isDead = this.isDead();
    this.sockets.add(socket);
    return socket;
  }

  private authorise = (_runtime: unknown, _query: string, _options: object, _type: string, answer: Answer) =>
    this.ask('authorisation', () => ({ auth: 'local:signature' })).then(
      (data) => answer(null, data),
      (error) => answer(error, null),
    );

  private readHistory = async (address: string, { signal }: RequestInit) => {
    const query = Object.fromEntries(new URL(address).searchParams);
    const page = this.ask('history', () => ({
      totalCount: this.chat.mensagens.length,
      mensagens: pageOf(this.chat.mensagens.toReversed(), query).map((mensagem) => ({ mensagem })),
    }));
    const givenUp = new Promise((_, fail) => signal?.addEventListener('abort', fail));
    const body = await Promise.race([page, givenUp]);
    return { ok: true, json: async () => body };
  };

  private async ask(kind: keyof BreakingLine['troubles'], answer: () => unknown): Promise<unknown> {
    await pause(travelTime());
    const isTroubled = Math.random() < this.troubles[kind];
    if (this.isDead() || (isTroubled && Math.random() < 0.7)) {
      if (Math.random() < 0.7) throw new Error('Lost');
      await new Promise(() => {});
    }
    const text = JSON.stringify(answer());
    await pause(travelTime() * (isTroubled ? 40 : 1));
    return JSON.parse(text);
  }
}

/** A connection: what the real-time client takes for its socket, and the service at the other end. */
class Socket {
  onopen?: () => void;
  onmessage?: (message: { data: string }) => void;
  onclose?: (event: { code: number }) => void;
  isJoined = false;
  isDead = false;
  /** When the last of what it carries arrives: nothing overtakes that. */
  freeAt = 0;
  private isClosed = false;

  constructor(private readonly receive: (channel: string, event: string, data: unknown) => void) {
    this.carry(() => {
      this.onopen?.();
      this.tell('pusher:connection_established', { socket_id: `1.${Date.now()}`, activity_timeout: 120 });
    });
  }

  send(text: string): void {
    this.carry(() => this.hear(JSON.parse(text)));
  }

  /** What was sent before still arrives. */
  close(): void {
    this.isClosed = true;
    this.carry(() => {
      this.isJoined = false;
    });
  }

  tell(event: string, data: unknown, channel?: string): void {
    const text = JSON.stringify({ event, channel, data: JSON.stringify(data) });
    this.carry(() => this.isClosed || this.onmessage?.({ data: text }));
  }

  private hear({ event, channel, data }: { event: string; channel: string; data: { channel: string } }): void {
    if (event === 'pusher:ping') {
      this.tell('pusher:pong', {});
    } else if (event === 'pusher:subscribe') {
      this.isJoined = true;
      this.tell('pusher_internal:subscription_succeeded', {}, data.channel);
    } else if (event === 'pusher:unsubscribe') {
      this.isJoined = false;
    } else if (this.isJoined) {
      this.receive(channel, event, data);
    }
  }

  private carry(arrive: () => void): void {
    this.freeAt = Math.max(this.freeAt, Date.now() + travelTime());
    setTimeout(() => this.isDead || arrive(), this.freeAt - Date.now());
  }
}
