import { useIsFocused } from '@react-navigation/native';
import { Chat, setFontFamilies } from 'brisel';
import { useEffect } from 'react';
import { tipografy } from '@/config/theme';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';

const { montserratBold, montserratMedium, montserratRegular, montserratSemiBold } = tipografy.fontFamilies;
setFontFamilies({
  bold: montserratBold,
  medium: montserratMedium,
  regular: montserratRegular,
  semiBold: montserratSemiBold,
});

/** The chat with the place about one order. */
export function ChatScreen() {
  const { chatObject, updateOrder, message } = useRouteParams(Routes.chat);
  const { chat, usuario } = chatObject;
  const navigation = useScreenNavigation();
  const apiToken = useAppSelector(({ auth }) => auth.usuario?.token ?? '');
  const isOnShow = useIsFocused();

  useEffect(() => {
    // The greeting is sent once: left among the parameters, it would go out again when the screen is drawn anew from
    // them.
    if (message) navigation.setParams({ message: undefined });
  }, []);

  // Runs however the person leaves: a swipe passes no button.
  useEffect(() => navigation.addListener('beforeRemove', () => updateOrder?.()), [navigation, updateOrder]);

  return (
    <Chat
      chat={chat}
      apiToken={apiToken}
      accessToken={usuario.lastAccessToken}
      userId={usuario._id}
      externalUserId={usuario.externalId}
      initialMessage={message}
      // Beneath another screen, the back key is for that one.
      onGoBack={isOnShow ? navigation.goBack : undefined}
    />
  );
}
