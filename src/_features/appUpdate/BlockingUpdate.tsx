import { StyleSheet, View } from 'react-native';
import { Button, ModalWindow, Text } from '@/_components';
import { AppUpdatePhoneSvg } from '@/_components/svg';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';

type BlockingUpdateProps = { visible: boolean; handleUpdateApp: () => void };

const ignoreBackKey = () => {};

/** The app can't go on as it is: there is no way past this screen but the update. */
export const BlockingUpdate = ({ visible, handleUpdateApp }: BlockingUpdateProps) => (
  <ModalWindow visible={visible} animationType="fade" onRequestClose={ignoreBackKey}>
    <View style={styles.screen}>
      <View style={styles.content}>
        <View style={styles.disc} />
        <View style={styles.phone}>
          <AppUpdatePhoneSvg width={PHONE_HEIGHT * 0.8} height={PHONE_HEIGHT} />
        </View>
        <Text look="title" size="sizeMiddleBig" style={styles.title}>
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
  screen: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: colors.newBrand },
  content: {
    alignItems: 'center',
    gap: normalizeWidPx(20),
    paddingHorizontal: normalizeWidPx(24),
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
