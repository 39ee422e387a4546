/*
 * Tests the chat from the app's side, with HTTP for session, history and authorisation and a
 * WebSocket for live events. The order is fixed: `verify` yields the chat and its access token,
 * `connect` the socket id, and `authorise` turns both into the signature that the subscription
 * needs. Only then do messages flow over the private channel.
 */
import { WebSocket } from 'ws';
import type { ChatHistoryPage, ChatMessageItem, ChatObject } from '../../src/records/chat';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { askAs, send } from '../testing.ts';

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

const verify = async () => {
  const path = `/chat/${idOf('a1', 1)}/${idOf('b1', 1)}/verify-chat-open?pedidoCodigo=APRO02`;
  return (await askAs<{ data: ChatObject }>(sandbox, '0001', 'POST', path)).body.data;
};

/** A client of the real-time service that has just connected. */
async function connect() {
  // Replacing 'http' also turns 'https' into 'wss'.
  const socket = new WebSocket(`${sandbox.url.replace('http', 'ws')}/app/local?protocol=7`);
  const received: { event: string; data: string }[] = [];
  const waiting: (() => void)[] = [];
  socket.on('message', (raw) => {
    received.push(JSON.parse(String(raw)));
    // Wakes all waiters on each frame; each looks again, since the frame may carry another event
    // than the one it wants.
    for (const wake of waiting.splice(0)) wake();
  });
  // Takes the oldest frame of the wanted event out of the queue and leaves the others, so events
  // that arrive early or in between are not lost to a later call.
  const next = async <Data>(event: string): Promise<Data> => {
    for (;;) {
      const at = received.findIndex((frame) => frame.event === event);
      // `data` is JSON text inside the JSON frame, hence the second parse.
      if (at >= 0) return JSON.parse(received.splice(at, 1)[0]?.data ?? 'null');
      await new Promise<void>((wake) => waiting.push(wake));
    }
  };
  const { socket_id: socketId } = await next<{ socket_id: string }>('pusher:connection_established');
  return { socketId, next, tell: (frame: object) => socket.send(JSON.stringify(frame)) };
}

/**
 * `person` sets only the bearer token; the form always carries the session's own user, so the two
 * can be made to disagree.
 */
const authorise = (socketId: string, channel: string, { usuario }: ChatObject, person = '0001') =>
  send<{ auth: string }>(`${sandbox.url}/chat/pusher/auth`, {
    method: 'POST',
    headers: { authorization: `Bearer user-${person}`, 'content-type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({
      socket_id: socketId,
      channel_name: channel,
      accessToken: usuario.lastAccessToken,
      usuarioId: usuario._id,
    }).toString(),
  });

it('a message goes to the place and an answer comes back', async () => {
  const session = await verify();
  expect(session.unreadMessages?.quantityOfUnreadMessages).toBe(12);
  const channel = `private-channel-${session.chat._id}`;
  const { socketId, next, tell } = await connect();
  const { auth } = (await authorise(socketId, channel, session)).body;
  tell({ event: 'pusher:subscribe', data: { channel, auth } });
  await next('pusher_internal:subscription_succeeded');

  const historyPath = `/chat/${session.chat._id}/history?offset=0&limit=30&usuarioId=${session.usuario._id}`;
  const history = async () => (await askAs<ChatHistoryPage>(sandbox, '0001', 'GET', historyPath)).body;
  const newest = (await history()).mensagens[0] as ChatMessageItem;
  // Reading one message of the place must lower the unread count from 12 to 11.
  tell({ event: 'client-LER_MENSAGEM', channel, data: newest });
  expect(await next('MENSAGEM_LIDA')).toMatchObject({ mensagem: { _id: newest.mensagem._id, status: 'LIDA' } });
  expect((await verify()).unreadMessages?.quantityOfUnreadMessages).toBe(11);

  const { sender, receiver } = newest.mensagem;
  // Sender and receiver change places because the copied message came from the place, and the
  // server takes only messages sent by the person.
  const own = { ...newest.mensagem, _id: '0123456789abcdef01234567', sender: receiver, receiver: sender };
  const write = (conteudo: string) =>
    tell({ event: 'client-ENVIAR_MENSAGEM', channel, data: { mensagem: { ...own, conteudo, status: 'PENDENTE' } } });
  // Refused before it is stored, so the same `_id` can serve for the next message.
  write('/erro');
  expect(await next('ERROR_ENVIAR_MENSAGEM')).toMatchObject({ usuarioId: session.usuario._id });
  write('Pode ser a mousse!');
  expect(await next('MENSAGEM_REGISTRADA')).toMatchObject({ mensagem: { _id: own._id, status: 'REGISTRADA' } });
  await askAs(sandbox, '0001', 'POST', '/__dev/chats/1/events', { event: 'reply', data: { conteudo: 'Combinado' } });
  expect(await next('MENSAGEM_RECEBIDA')).toMatchObject({ mensagem: { conteudo: 'Combinado', sender } });
  // The 45 messages from before, the one about the mousse and the reply make 47, of which a page
  // holds 30.
  expect(await history()).toMatchObject({ totalCount: 47, mensagens: { length: 30 } });

  write('/fim');
  await next('CHAT_ENCERRADO_USUARIO');
  // The chat has ended, so there is no open one left to report.
  expect(await verify()).toBeNull();
});

it('nobody joins the chat of another person', async () => {
  const session = await verify();
  const channel = `private-channel-${session.chat._id}`;
  const { socketId, next, tell } = await connect();
  // Token and user id of the first person, but the bearer of the second: knowing the session data
  // is not enough.
  expect((await authorise(socketId, channel, session, '0002')).status).toBe(403);
  tell({ event: 'pusher:subscribe', data: { channel, auth: 'local:0000' } });
  await next('pusher:subscription_error');
});
