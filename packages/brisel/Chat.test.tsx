import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { settings } from '@/platform/settings';
import type { ChatObject } from '@/records';
import { replyInChat } from '../../sandbox/routes/chatEvents';
import { startSandbox } from '../../sandbox/server';
import { settingsFor } from '../../sandbox/server/settings';
import { askAs } from '../../sandbox/testing';
import { Chat } from './Chat';

test('the list of a phone shows what both write', async () => {
  const sandbox = await startSandbox();
  Object.assign(settings, settingsFor(sandbox.url));
  const path = '/chat/a10000000000000000000001/b10000000000000000000009/verify-chat-open?pedidoCodigo=APRO04';
  const { chat, usuario } = (await askAs<{ data: ChatObject }>(sandbox, '0001', 'POST', path)).body.data;
  render(<Chat chat={chat} apiToken="user-0001" accessToken={usuario.lastAccessToken} userId={usuario._id} />);

  await waitFor(() => screen.getByText('Combinado!'), { timeout: 10_000 });
  fireEvent.changeText(screen.getByPlaceholderText('Escreva sua mensagem aqui'), ' Obrigada! ');
  fireEvent.press(screen.getByRole('button', { name: 'Enviar' }));
  await waitFor(() => screen.getByText('Obrigada!'));
  expect(screen.getByPlaceholderText('Escreva sua mensagem aqui').props.value).toBe('');
  const stored = sandbox.db.chats.get(chat._id);
  if (stored) replyInChat(sandbox.db, stored, 'De nada 😊');
  await waitFor(() => screen.getByText('De nada 😊'));
  screen.unmount();
  await sandbox.close();
});
