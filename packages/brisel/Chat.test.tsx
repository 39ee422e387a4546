import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { settings } from '@/platform/settings';
import type { ChatObject } from '@/records';
import type { StoredChat } from '../../sandbox/data/chats';
import { endChat, replyInChat } from '../../sandbox/routes/chatEvents';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { settingsFor } from '../../sandbox/server/settings';
import { askAs } from '../../sandbox/testing';
import { Chat } from './Chat';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  Object.assign(settings, settingsFor(sandbox.url));
});
afterAll(() => sandbox.close());

/** Shows Ana's chat with the place of her order, and returns what the server keeps of it. */
async function openChat(): Promise<StoredChat> {
  const path = '/chat/a10000000000000000000001/b10000000000000000000009/verify-chat-open?pedidoCodigo=APRO04';
  const { chat, usuario } = (await askAs<{ data: ChatObject }>(sandbox, '0001', 'POST', path)).body.data;
  render(<Chat chat={chat} apiToken="user-0001" accessToken={usuario.lastAccessToken} userId={usuario._id} />);
  return sandbox.db.chats.get(chat._id) as StoredChat;
}

function write(text: string) {
  fireEvent.changeText(screen.getByPlaceholderText('Escreva sua mensagem aqui'), text);
  fireEvent.press(screen.getByRole('button', { name: 'Enviar' }));
}

test('the list of a phone shows what both write', async () => {
  const chat = await openChat();
  await waitFor(() => screen.getByText('Combinado!'), { timeout: 10_000 });
  write(' Obrigada! ');
  await waitFor(() => screen.getByText('Obrigada!'));
  expect(screen.getByPlaceholderText('Escreva sua mensagem aqui').props.value).toBe('');
  replyInChat(sandbox.db, chat, 'De nada 😊');
  await waitFor(() => screen.getByText('De nada 😊'));
});

test('a message that arrives before the history has loaded stays on show', async () => {
  sandbox.rules.add({ path: '/chat/*/history', held: true });
  const chat = await openChat();
  write('Já saiu?');
  await waitFor(() => expect(chat.mensagens.at(-1)).toMatchObject({ conteudo: 'Já saiu?', status: 'LIDA' }));
  await waitFor(() => screen.getByLabelText('Lida'));
  expect(screen.getByText('Já saiu?')).toBeTruthy();
  expect(screen.queryByText('Combinado!')).toBeNull();
  sandbox.rules.release();
  await waitFor(() => screen.getByText('Combinado!'));
  expect(screen.getAllByText('Já saiu?')).toHaveLength(1);
});

test('a message that crosses the end of the chat was not sent, and says so', async () => {
  const chat = await openChat();
  await waitFor(() => screen.getByText('Combinado!'));
  endChat(sandbox.db, chat, 'CHAT_ENCERRADO_STATUS_PEDIDO');
  write('Pode deixar na portaria?');
  await waitFor(() => screen.getByText('Conversa finalizada'));
  await waitFor(() => screen.getByLabelText('Não enviada'));
  expect(screen.queryByLabelText('Enviando')).toBeNull();
});
