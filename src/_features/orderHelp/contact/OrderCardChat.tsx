import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName, Loader, Text, Touchable } from '@/_components';
import { ORDER_CARD_STATUS } from '@/catalogue/orders/orderCardStatus';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import type { ChatObject, Id, Pedido } from '@/records';
import { useRefreshOnFocus } from '@/services/cache';
import appEventBus, { TD_EVENTS } from '@/services/events';
import { useIsOpen, useSending } from '@/services/hooks';
import { whileSignedIn } from '@/services/http/client';
import { inTime } from '@/services/inTime';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { numberToCall, openPhoneNumber } from '@/services/phoneCalls';
import { LocalStorageAdapter } from '@/services/storage';
import { useAppDispatch, useAppSelector } from '@/store';
import { clearMessageNotificationInfo } from '@/store/actions/chatActions';
import { tellFailure } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { unreadIn, usePostStartChat, usePostVerifyChatStatus } from '../queries/chat';
import { postCallPlaceAnalytic, postStartChatAnalytic } from '../queries/contactRecords';
import { CONTACT_PLACE_REASONS } from './contactPlaceReasons';
import { SelectContactPlaceReason } from './SelectContactPlaceReason';

const storage = new LocalStorageAdapter();

/** What the person first wanted to talk about: asked once for each order. */
const storedReason = (orderId: Id) => {
  const key = `selected_start_chat_reason_${orderId}`;
  return { get: () => storage.getItem(key), set: (value: string) => storage.setItem(key, value) };
};

const SCREEN = 'pedido';

const ANSWER_WITHIN = 3000;

type OrderCardChatProps = { order: Pedido; refreshScreen: () => Promise<unknown> };

/** Lets the person write to the place or call it while it has the order in hand. */
export function OrderCardChat({ order, refreshScreen }: OrderCardChatProps) {
  const { _id: orderId, codigo, hasBriselAccess, place, status } = order;
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isOpen = useIsOpen();
  const usuario = useAppSelector(selectSignedInUsuario);
  const [pendingAction, setPendingAction] = useState<'chat' | 'call-place'>();
  const { isSending: isChatStarting, send } = useSending();
  const { isSending: isCallStarting, send: sendCall } = useSending();
  const reason = storedReason(orderId);

  const isChatOffered = Boolean(usuario && hasBriselAccess && ORDER_CARD_STATUS[status]?.CTA_CHAT_PLACE);
  const chatOfOrder = { orderCode: codigo, placeId: place?._id ?? '', userId: usuario?._id ?? '' };
  const { data: openChat, isLoading, refetch } = usePostVerifyChatStatus(chatOfOrder, { enabled: isChatOffered });
  const { mutateAsync: startChat } = usePostStartChat({});

  const showChat = (chatObject: ChatObject, message?: string) =>
    navigation.navigate(ROOT_ROUTES.CHAT, {
      screen: Routes.chat,
      params: { chatObject, updateOrder: refreshScreen, message },
    });

  // `refetch` would also ask for a chat that is not offered.
  const ask = (options?: Parameters<typeof refetch>[0]) => (isChatOffered ? refetch(options) : undefined);
  useRefreshOnFocus(() => ask());
  useNewMessages(codigo, () => ask());
  // The place may have begun the chat since it was last asked for.
  useOpenedChatPush(codigo, async () => openChat ?? (await ask({ cancelRefetch: false }))?.data, showChat);

  const begin = async (motive: string) => {
    const about = { screen: SCREEN, reason: motive, cityId: place?.municipioId, orderId };
    postStartChatAnalytic({ placeId: chatOfOrder.placeId, ...about });
    const started = await startChat(chatOfOrder).catch(() => undefined);
    if (!started) {
      if (isOpen()) dispatch(tellFailure());
      return;
    }
    refetch();
    // The chat sends the greeting as soon as it opens. For a person who has gone elsewhere that would be on their way
    // back, when it may be out of date.
    if (!('chat' in started) || !navigation.isFocused()) return;
    const row = CONTACT_PLACE_REASONS.find(({ value }) => value === motive);
    showChat(started, row && `Olá ${place.nomeExibicao}, ${row.message}`);
  };

  const handleChatPress = () =>
    send(async () => {
      if (openChat) return showChat(openChat);
      const motive = await reason.get();
      if (motive) await begin(motive);
      else setPendingAction('chat');
    });

  /**
   * For a call: whether the person is writing to the place already. While that is not known a call waits for it, but
   * not for long.
   */
  const isWritingToPlace = async (): Promise<boolean> => {
    if (!isLoading) return Boolean(openChat);
    const answer = await whileSignedIn(inTime(refetch({ cancelRefetch: false }), ANSWER_WITHIN));
    return Boolean(answer?.data);
  };

  const handleCallPress = () =>
    sendCall(async () => {
      const number = numberToCall(place);
      if (!number) return;
      const isWriting = await isWritingToPlace();
      const motive = isWriting ? undefined : await reason.get();
      if (!navigation.isFocused()) return;
      if (!isWriting && !motive) return setPendingAction('call-place');
      openPhoneNumber(number);
      postCallPlaceAnalytic({ placeId: place._id, screen: SCREEN, reason: motive ?? undefined });
    });

  const goOnWith = async (motive: string) => {
    await reason.set(motive);
    setPendingAction(undefined);
    if (pendingAction === 'chat') handleChatPress();
    else handleCallPress();
  };

  return (
    <View style={styles.box}>
      <Text look="small" style={styles.heading}>
        Precisa falar com o estabelecimento
      </Text>
      <View style={styles.buttons}>
        {isChatOffered && (
          <ContactButton
            text="Chat"
            icon="chat-bubble-outline"
            loading={isLoading || isChatStarting}
            unread={unreadIn(openChat)}
            onPress={handleChatPress}
          />
        )}
        <ContactButton text="Telefone" icon="phone" loading={isCallStarting && isLoading} onPress={handleCallPress} />
      </View>
      <SelectContactPlaceReason
        visible={pendingAction !== undefined}
        onSelect={goOnWith}
        onClose={() => setPendingAction(undefined)}
      />
    </View>
  );
}

function useNewMessages(codigo: string, refetch: () => unknown): void {
  const handleMessage = useEffectEvent((pedido: { codigo: string }) => {
    if (pedido.codigo === codigo) refetch();
  });
  useEffect(() => {
    const subscription = appEventBus.addListener(TD_EVENTS.PEDIDO_NEW_MESSAGE, (pedido) => handleMessage(pedido));
    return () => subscription.remove();
  }, []);
}

/** A tapped push about a new message has led to the order: its chat opens as soon as it is known, and only once. */
function useOpenedChatPush(
  codigo: string,
  findChat: () => Promise<ChatObject | null | undefined>,
  showChat: (chat: ChatObject) => void,
): void {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isFocused = useIsFocused();
  const isTapped = useAppSelector(({ chat }) => chat.chatNotificationPedidoCodigo === codigo);
  const show = useEffectEvent(async () => {
    const chat = await findChat();
    if (!navigation.isFocused()) return;
    // Forgets the push even when its chat has ended: it would open the next chat over whatever the person does then.
    dispatch(clearMessageNotificationInfo());
    if (chat) showChat(chat);
  });
  useEffect(() => {
    if (isFocused && isTapped) show();
  }, [isFocused, isTapped]);
}

type ContactButtonProps = { text: string; icon: IconName; loading?: boolean; unread?: number; onPress: () => void };

const ContactButton = ({ text, icon, loading = false, unread = 0, onPress }: ContactButtonProps) => (
  <Touchable
    aria-label={unread > 0 ? `${text}, ${unread} ${unread === 1 ? 'mensagem nova' : 'mensagens novas'}` : text}
    aria-busy={loading}
    disabled={loading}
    onPress={onPress}
    style={styles.button}
  >
    {loading ? (
      <Loader size="small" />
    ) : (
      <>
        <Icon name={icon} size={normalizeWidPx(18)} color={colors.brand20} />
        <Text face="montserratBold" color="brand20">
          {text}
        </Text>
        {unread > 0 && (
          <View style={styles.badge}>
            <Text size="sizeMini" color="white">
              {unread}
            </Text>
          </View>
        )}
      </>
    )}
  </Touchable>
);

const BADGE = normalizeWidPx(20);

const styles = StyleSheet.create({
  box: {
    paddingTop: normalizeWidPx(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.defaultGray90,
  },
  heading: { textAlign: 'center' },
  buttons: { flexDirection: 'row' },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(8),
    minHeight: touchHeight(52),
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: BADGE,
    height: BADGE,
    paddingHorizontal: normalizeWidPx(4),
    borderRadius: BADGE / 2,
    backgroundColor: colors.newBrandRed,
  },
});
