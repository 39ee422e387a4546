import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, DialogWarning, ModalWindow, Text } from '@/_components';
import { AppUpdatePhoneSvg, AppUpdateSvg } from '@/_components/svg';
import { usePromptTurn } from '@/_features/prompts/usePromptTurn';
import { appVersion } from '@/config/appVersion';
import { colors, normalizeWidPx, PAGE_EDGE, WIDTH_SCREEN } from '@/config/theme';
import { compareVersions } from '@/helpers';
import type { Hints } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { usePutHint } from '@/services/hooks';
import { AboveScreens } from '@/services/navigation/AboveScreens';
import { useAppSelector } from '@/store';
import { checkAppUpdate, startAppUpdate } from './appUpdateService';

/** Offers the store's newer version, or insists on it, as the server says. */
export function InAppUpdate() {
  const appUpdate = useAppSelector(({ auth }) => auth.usuario?.hints?.appUpdate);
  const { isOffered, withdrawOffer } = useStoreOffer(appUpdate);
  const [areDetailsShown, setAreDetailsShown] = useState(false);
  const isWarning = appUpdate?.type === 'warn';
  const isItsTurn = usePromptTurn(isOffered && isWarning);
  const { mutate: putHint } = usePutHint();
  if (!appUpdate) return null;
  const { news = [] } = appUpdate;

  const handleUpdateApp = () => {
    const event = isWarning ? 'USUARIO_ATUALIZACAO_DE_VERSAO_ACIONADA' : 'USUARIO_ATUALIZACAO_DE_VERSAO_TELA_BLOQUEADA';
    AnalyticsAdapter.registerEventOnDatabase(event);
    startAppUpdate();
  };

  const handleClose = () => {
    withdrawOffer();
    putHint({ wasInAppUpdateAccepted: false });
  };

  const showDetails = () => {
    AnalyticsAdapter.registerEventOnDatabase('USUARIO_ATUALIZACAO_DE_VERSAO_DETALHES_LIDOS');
    setAreDetailsShown(true);
  };

  // The app can't be used any more: this waits neither for other prompts nor for the home.
  if (!isWarning) {
    return (
      <AboveScreens>
        <BlockingUpdate visible={isOffered} handleUpdateApp={handleUpdateApp} />
      </AboveScreens>
    );
  }
  const actions = { visible: isItsTurn, handleClose, handleUpdateApp };
  if (areDetailsShown) return <UpdateDetails {...actions} news={news} />;
  return <UpdateWarning {...actions} onDetailsPress={news.length > 0 ? showDetails : undefined} />;
}

const COMPARE_EVERY = 1000;

/** Offers the update while the server and the store both have one, and the running version is older. */
function useStoreOffer(appUpdate: Hints['appUpdate']) {
  const [hasStoreOffer, setHasStoreOffer] = useState(false);
  const isOffered = Boolean(appUpdate?.isAvailable) && hasStoreOffer;
  const offeredVersion = appUpdate?.version;

  useEffect(() => {
    checkAppUpdate().then(setHasStoreOffer);
  }, []);

  useEffect(() => {
    if (!isOffered) return;
    // Newer scripts, which may arrive while the offer is on show, can bring the app to the offered version.
    const timer = setInterval(() => {
      const running = compareVersions(appVersion, offeredVersion);
      if (running === 'EQUAL' || running === 'GREATER') setHasStoreOffer(false);
    }, COMPARE_EVERY);
    return () => clearInterval(timer);
  }, [isOffered, offeredVersion]);

  return { isOffered, withdrawOffer: () => setHasStoreOffer(false) };
}

type UpdateDetailsProps = UpdatePromptActions & { news: { title: string; description: string }[] };

/** What the new version brings. */
const UpdateDetails = ({ visible, handleClose, handleUpdateApp, news }: UpdateDetailsProps) => (
  <DialogWarning
    visible={visible}
    position="center"
    scrollEnabled
    handleClose={handleClose}
    titleColor="purple"
    title="Sobre a atualização"
    descriptionElement={
      <View style={styles.list}>
        {news.map(({ title, description }) => (
          <View key={title}>
            <Text look="name" face="montserratBold">
              {title}
            </Text>
            <Text style={styles.description}>{description}</Text>
          </View>
        ))}
      </View>
    }
    primaryButton={{ textOne: 'atualizar agora', onPress: handleUpdateApp }}
  />
);

type UpdatePromptActions = { visible: boolean; handleClose: () => void; handleUpdateApp: () => void };

type UpdateWarningProps = UpdatePromptActions & {
  /** Missing while nothing is known about the new version. */
  onDetailsPress?: () => void;
};

const UpdateWarning = ({ visible, handleClose, handleUpdateApp, onDetailsPress }: UpdateWarningProps) => (
  <DialogWarning
    visible={visible}
    position="center"
    handleClose={handleClose}
    svg={<AppUpdateSvg />}
    titleColor="purple"
    title={'Nova versão do app está\ndisponível'}
    description={
      <Text>
        {'Atualize o app e aproveite ao máximo\nas novas funcionalidades do\nTarvoDelivery'}
        {onDetailsPress && (
          <Text>
            {'\n\n'}
            <Text color="newBrand" role="link" style={styles.link} onPress={onDetailsPress}>
              confira os detalhes aqui
            </Text>
          </Text>
        )}
      </Text>
    }
    primaryButton={{ textOne: 'atualizar agora', onPress: handleUpdateApp }}
  />
);

type BlockingUpdateProps = { visible: boolean; handleUpdateApp: () => void };

const ignoreBackKey = () => {};

/** The app can't go on as it is: there is no way past this screen but the update. */
const BlockingUpdate = ({ visible, handleUpdateApp }: BlockingUpdateProps) => (
  <ModalWindow
    visible={visible}
    animationType="fade"
    onRequestClose={ignoreBackKey}
    aria-label="Aproveite a nova versão do app"
  >
    <View style={styles.screen}>
      <View style={styles.content}>
        <View style={styles.disc} />
        <View style={styles.phone}>
          <AppUpdatePhoneSvg width={PHONE_HEIGHT * 0.8} height={PHONE_HEIGHT} />
        </View>
        <Text look="title" style={styles.title}>
          Aproveite a nova versão do app
        </Text>
        <Text look="name" face="montserratRegular" style={styles.text}>
          {
            'Atualize agora e mergulhe nas novidades que\npreparamos especialmente para você:\nsegurança reforçada, desempenho nas\nalturas e correção de bugs. Sua experiência\nestá prestes a atingir um novo nível!'
          }
        </Text>
        <Button textOne="atualizar" onPress={handleUpdateApp} style={styles.button} />
      </View>
    </View>
  </ModalWindow>
);

const PHONE_HEIGHT = normalizeWidPx(230);
const DISC = WIDTH_SCREEN * 2;

const styles = StyleSheet.create({
  list: { gap: normalizeWidPx(16) },
  description: {
    lineHeight: normalizeWidPx(20),
  },
  link: { textDecorationLine: 'underline' },
  screen: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: colors.newBrand },
  content: {
    alignItems: 'center',
    gap: normalizeWidPx(20),
    // The text has fixed line breaks, and its longest line needs all the room there is.
    paddingHorizontal: PAGE_EDGE,
    paddingBottom: normalizeWidPx(56),
  },
  disc: {
    position: 'absolute',
    left: (WIDTH_SCREEN - DISC) / 2,
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: colors.white,
  },
  // It stands on the upper edge of the disc.
  phone: { marginTop: -PHONE_HEIGHT * 0.7 },
  title: {
    textAlign: 'center',
  },
  text: {
    textAlign: 'center',
    lineHeight: normalizeWidPx(21),
  },
  button: { alignSelf: 'stretch' },
});
