import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { device } from '@/platform/device';
import { opener } from '@/platform/opener';
import { settings } from '@/platform/settings';
import { Requests } from '@/services/requests';
import { appStorePage } from '@/services/storePage';
import { useAppDispatch } from '@/store';
import { sendError } from '@/store/actions/errorActions';

const STORE =
  device.os === 'android'
    ? { name: 'Google Play', mainPage: settings.GOOGLE_PLAY_URL }
    : { name: 'App Store', mainPage: settings.APP_STORE_URL };

/** The server no longer speaks with this version: the only way on is the store. */
export function UpdateAppModal() {
  const dispatch = useAppDispatch();
  const [hasFailed, setHasFailed] = useState(false);

  const redirectToStore = () => {
    opener.openURL((hasFailed ? STORE.mainPage : appStorePage()) ?? '').catch((error: unknown) => {
      const report = `
        event: "UpdateAppModal.openURL()"
        \n
        message: ${error}
      `;
      dispatch(sendError(report, 56));
      setHasFailed(true);
    });
    Requests.registraUsuarioPressionouAtualizarApp().catch(() => {});
  };

  return (
    <View style={styles.backdrop}>
      <View style={styles.card} role="alertdialog" aria-labelledby={WINDOW_TITLE}>
        <View style={styles.texts}>
          <Text id={WINDOW_TITLE} look="title" style={styles.title}>
            {hasFailed ? 'Ops!' : 'Vem cá, temos uma nova versão do app disponível!'}
          </Text>
          <Text look="name" face="montserratRegular" size="sizeSubTitle02" style={styles.text}>
            {hasFailed
              ? `Ocorreu um erro inesperado ao abrir o link, pedimos desculpa pelo transtorno ): Por favor, abra a ${STORE.name} e atualize o app 😊`
              : 'Por favor, atualize o aplicativo para uma melhor experiência 😁'}
          </Text>
        </View>
        <ButtonMain
          textFirst={hasFailed ? 'ir para' : 'atualizar'}
          textEnd={hasFailed ? 'a loja' : 'o app'}
          onPress={redirectToStore}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  card: {
    width: WIDTH_SCREEN * 0.95,
    minHeight: WIDTH_SCREEN * 0.75,
    padding: normalizeWidPx(28),
    gap: normalizeWidPx(20),
    borderRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
  },
  texts: { flexGrow: 1, justifyContent: 'center', gap: normalizeWidPx(12) },
  title: {
    textAlign: 'center',
  },
  text: {
    textAlign: 'center',
    lineHeight: normalizeWidPx(22),
  },
});
