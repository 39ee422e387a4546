import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { receiveChatEvent } from '../routes/chatEvents.ts';
import type { Database } from './database.ts';
import { pause } from './time.ts';

/** The application's secret, which signs the permission to join a private channel. */
const secret = randomBytes(32);

/** What the authorisation call answers for one connection and one channel, after the key. */
export const channelSignature = (socketId: string, channel: string): string =>
  createHmac('sha256', secret).update(`${socketId}:${channel}`).digest('hex');

function isAuthorised(socketId: string, channel: string, auth: unknown): boolean {
  const given = Buffer.from(String(auth).split(':')[1] ?? '');
  const wanted = Buffer.from(channelSignature(socketId, channel));
  return given.length === wanted.length && timingSafeEqual(given, wanted);
}

type Frame = { event?: string; channel?: string; data?: unknown };

/** `data` of a client event comes as a record, that of the protocol's own events sometimes as a text. */
function readFrame(text: string): Frame | null {
  try {
    const frame = JSON.parse(text) as Frame;
    const data = typeof frame.data === 'string' ? JSON.parse(frame.data) : frame.data;
    return { ...frame, data };
  } catch {
    return null;
  }
}

const ACTIVITY_TIMEOUT = 120;

/** The real-time service that carries the chats: private channels over protocol 7. */
export function attachRealtime(server: Server, db: Database): { close(): void } {
  const sockets = new WebSocketServer({ noServer: true });
  const members = new Map<string, Set<WebSocket>>();
  let connections = 0;

  const send = (socket: WebSocket, event: string, data: unknown, channel?: string) =>
    socket.send(JSON.stringify({ event, channel, data: JSON.stringify(data) }));

  const tell = (channel: string, event: string, data: unknown, except?: WebSocket) => {
    for (const socket of members.get(channel) ?? []) if (socket !== except) send(socket, event, data, channel);
  };
  db.announce = tell;

  let cutUntil = 0;
  db.cutChats = (ms) => {
    cutUntil = Date.now() + ms;
    for (const socket of sockets.clients) socket.terminate();
  };

  const leave = (socket: WebSocket, channel: string) => {
    members.get(channel)?.delete(socket);
    if (members.get(channel)?.size === 0) members.delete(channel);
  };

  function join(socket: WebSocket, socketId: string, data: unknown): void {
    const { channel, auth } = (data ?? {}) as { channel?: string; auth?: string };
    if (!channel?.startsWith('private-') || !isAuthorised(socketId, channel, auth)) {
      const refusal = { type: 'AuthError', error: 'Invalid signature', status: 403 };
      send(socket, 'pusher:subscription_error', refusal, channel);
      return;
    }
    members.set(channel, (members.get(channel) ?? new Set()).add(socket));
    send(socket, 'pusher_internal:subscription_succeeded', {}, channel);
  }

  sockets.on('connection', (socket: WebSocket) => {
    connections += 1;
    const socketId = `${process.pid}.${connections}`;
    send(socket, 'pusher:connection_established', { socket_id: socketId, activity_timeout: ACTIVITY_TIMEOUT });

    socket.on('message', (raw) => {
      const frame = readFrame(String(raw));
      const { event, channel = '', data } = frame ?? {};
      if (!event) {
        send(socket, 'pusher:error', { code: null, message: 'Invalid frame' });
      } else if (event === 'pusher:ping') {
        send(socket, 'pusher:pong', {});
      } else if (event === 'pusher:subscribe') {
        join(socket, socketId, data);
      } else if (event === 'pusher:unsubscribe') {
        leave(socket, (data as { channel?: string } | undefined)?.channel ?? '');
      } else if (event.startsWith('client-') && members.get(channel)?.has(socket)) {
        tell(channel, event, data, socket);
        receiveChatEvent(db, channel, event, data);
      }
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      for (const channel of [...members.keys()]) leave(socket, channel);
    });
  });

  server.on('upgrade', async (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    socket.on('error', () => socket.destroy());
    // While the line is cut a new connection is not refused: it waits.
    while (Date.now() < cutUntil) await pause(Math.min(cutUntil - Date.now(), 100));
    if (/^\/app\/[^/]+$/.test(new URL(request.url ?? '/', 'http://localhost').pathname)) {
      sockets.handleUpgrade(request, socket, head, (opened) => sockets.emit('connection', opened, request));
    } else {
      socket.destroy();
    }
  });

  return {
    close() {
      db.announce = () => {};
      db.cutChats = () => {};
      for (const socket of sockets.clients) socket.terminate();
      sockets.close();
    },
  };
}
