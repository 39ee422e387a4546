import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import { appState } from '@/platform/appState';
import { backKey } from '@/platform/backKey';
import type { ChatErrorEvent, ChatMessageItem, ChatMessageRecord, ChatRecord, Id } from '@/records';
import type { Credentials } from './core/BriselCore';
import { BriselNativeCore } from './core/BriselNativeCore';
import { CHAT_OPENING_STATUS } from './core/statuses';
import type { MessageListHandle } from './views/messageListTypes';

export type ChatData = Credentials & {
  chat: ChatRecord;
  /** Sent for the person once the chat is joined. */
  initialMessage?: string;
  /** Called by the back button and by the phone's back key. */
  onGoBack?: () => void;
};

type ShownError = { text: string };

type ChatContextValue = {
  chat: ChatRecord;
  userId: Id;
  /** How often the chat has been joined: also after each break. */
  joinings: number;
  isLoading: boolean;
  /** Newest first. */
  messages: ChatMessageItem[];
  hasMoreMessages: boolean;
  /** A page of the history did not load. */
  hasPageFailed: boolean;
  getNextMessagesPage: () => Promise<void>;
  isRecipientWriting: boolean;
  isChatEnded: boolean;
  /** The oldest of the errors that wait to be shown. */
  activedError: ShownError | undefined;
  removeError: () => void;
  messagesListRef: RefObject<MessageListHandle | null>;
  /** Counted from the newest message. */
  scrollMessageList: (offset: number, animated?: boolean) => void;
  /** Whether the message was taken. The caller keeps the text of a refused one. */
  handleSendMessage: (text: string) => boolean;
  resendMessage: (item: ChatMessageItem) => void;
  readMessage: (item: ChatMessageItem) => void;
  onChangeMessage: (text: string) => void;
  /** Returns the function that removes the listener. */
  onMessageReceived: (listener: (message: ChatMessageRecord) => void) => () => void;
  onGoBack: (() => void) | undefined;
};

const ChatContext = createContext<ChatContextValue | null>(null);

export function useChatContext(): ChatContextValue {
  const chat = use(ChatContext);
  if (!chat) throw new Error('useChatContext needs to be used inside ChatContextProvider');
  return chat;
}

type History = Pick<ChatContextValue, 'messages' | 'hasMoreMessages'>;

const NO_HISTORY: History = { messages: [], hasMoreMessages: false };

/** Joins the chat for as long as it is shown, and keeps what its views read. */
export function ChatContextProvider({ data, children }: { data: ChatData; children: ReactNode }) {
  const { chat, apiToken, accessToken, userId, externalUserId, initialMessage, onGoBack } = data;
  const [core, setCore] = useState<BriselNativeCore>();
  const [isJoining, setIsJoining] = useState(true);
  const [joinings, setJoinings] = useState(0);
  const [history, setHistory] = useState(NO_HISTORY);
  /** Undefined until the first page has loaded or failed. */
  const [hasPageFailed, setHasPageFailed] = useState<boolean>();
  const [isRecipientWriting, setIsRecipientWriting] = useState(false);
  const [isChatEnded, setIsChatEnded] = useState(chat.status === CHAT_OPENING_STATUS.ENCERRADO);
  const [errors, setErrors] = useState<ShownError[]>([]);
  const firstMessage = useRef(initialMessage);
  // A chat that begins with a greeting has no history to wait for.
  const [isNew] = useState(Boolean(initialMessage));
  const messagesListRef = useRef<MessageListHandle>(null);

  const showError = (text: string) => setErrors((waiting) => [...waiting, { text }]);

  const send = (to: BriselNativeCore | undefined, text: string): boolean => {
    if (!to) return false;
    try {
      to.sendMessage(text, chat);
      return true;
    } catch {
      showError('Por favor, tente novamente mais tarde');
      return false;
    }
  };

  useEffect(() => {
    const joined = new BriselNativeCore({ apiToken, accessToken, userId, externalUserId });
    setCore(joined);
    setIsJoining(true);
    setHistory(NO_HISTORY);
    setHasPageFailed(undefined);

    joined.connectChat({
      chatId: chat._id,
      onSuccessfulConnection() {
        setIsJoining(false);
        setJoinings((before) => before + 1);
        setIsRecipientWriting(false);
      },
      onErrorConnection: () => setIsJoining(false),
      onMessagesUpdate: (messages, hasMoreMessages) => setHistory({ messages, hasMoreMessages }),
      onPage: () => setHasPageFailed(false),
      onError: () => setHasPageFailed(true),
    });
    // Forgotten here, so that no later core greets the place again. This one keeps the greeting until it has arrived.
    const greeting = firstMessage.current;
    firstMessage.current = undefined;
    if (greeting) send(joined, greeting);

    const showOwnErrors = ({ usuarioId, errors: texts }: ChatErrorEvent) => {
      if (usuarioId === userId) showError(texts.join(' - '));
    };
    joined.on('ERROR_GENERICO', showOwnErrors);
    joined.on('ERROR_ENVIAR_MENSAGEM', showOwnErrors);
    joined.on('DESTINATARIO_ESCREVENDO', ({ usuarios }) =>
      setIsRecipientWriting(usuarios.usuarios.some((id) => id !== userId)),
    );
    joined.on('MENSAGEM_RECEBIDA', () => setIsRecipientWriting(false));

    const end = (leave: () => void) => () => {
      leave();
      joined.lookAgain();
      setIsRecipientWriting(false);
      setIsChatEnded(true);
    };
    joined.on(
      'CHAT_ENCERRADO_INATIVIDADE',
      end(() => joined.disconnectChat()),
    );
    joined.on(
      'CHAT_ENCERRADO_STATUS_PEDIDO',
      end(() => joined.disconnectChat()),
    );
    joined.on(
      'CHAT_ENCERRADO_USUARIO',
      end(() => joined.disconnect()),
    );
    return () => joined.close();
  }, [chat._id, apiToken, accessToken, userId, externalUserId]);

  useEffect(() => {
    const subscription = appState.addChangeListener((state) => state === 'active' && core?.lookAgain());
    return () => subscription.remove();
  }, [core]);

  useEffect(() => {
    if (!onGoBack) return;
    const subscription = backKey.addListener(() => {
      onGoBack();
      return true;
    });
    return () => subscription.remove();
  }, [onGoBack]);

  const value: ChatContextValue = {
    ...history,
    chat,
    userId,
    joinings,
    isLoading: !isNew && (isJoining || hasPageFailed === undefined),
    hasPageFailed: hasPageFailed === true,
    async getNextMessagesPage() {
      setHasPageFailed(false);
      await core?.getNextMessagesPage();
    },
    isRecipientWriting,
    isChatEnded,
    activedError: errors[0],
    removeError: () => setErrors((waiting) => waiting.slice(1)),
    messagesListRef,
    scrollMessageList: (offset, animated = true) => messagesListRef.current?.scrollToOffset({ offset, animated }),
    handleSendMessage: (text) => send(core, text),
    resendMessage: (item) => core?.resendMessage(item),
    readMessage: (item) => core?.readMessage(item),
    onChangeMessage: (text) => (text ? core?.setIsWriting() : core?.stopIsWriting()),
    onMessageReceived: (listener) => core?.on('MENSAGEM_RECEBIDA', ({ mensagem }) => listener(mensagem)) ?? (() => {}),
    onGoBack,
  };
  return <ChatContext value={value}>{children}</ChatContext>;
}
