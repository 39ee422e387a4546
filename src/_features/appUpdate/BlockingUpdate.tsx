import { Modal, StyleSheet, Text, View } from 'react-native';
import { Button } from '@/_components';
import { AppUpdatePhoneSvg } from '@/_components/svg';
import { colors, normalizeWidPx, tipografy, WIDTH_SCREEN } from '@/config/theme';

type BlockingUpdateProps = { visible: boolean; handleUpdateApp: () => void };

const ignoreBackKey = () => {};

/** The app can't go on as it is: there is no way past this screen but the update. */
export const BlockingUpdate = ({ visible, handleUpdateApp }: BlockingUpdateProps) => (
  <Modal visible={visible} animationType="fade" onRequestClose={ignoreBackKey}>
    <View style={styles.screen}>
      <View style={styles.disc} />
      <AppUpdatePhoneSvg />
      <Text style={styles.title}>Aproveite a nova versão do app</Text>
      <Text style={styles.text}>
        {
          'Atualize agora e mergulhe nas novidades que\npreparamos especialmente para você:\nsegurança reforçada, desempenho nas\nalturas e correção de bugs. Sua experiência\nestá prestes a atingir um novo nível!'
        }
      </Text>
      <Button textOne="atualizar" onPress={handleUpdateApp} />
    </View>
  </Modal>
);

const DISC = WIDTH_SCREEN * 2;

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: normalizeWidPx(20),
    padding: normalizeWidPx(24),
    paddingBottom: normalizeWidPx(48),
    overflow: 'hidden',
    backgroundColor: colors.newBrand,
  },
  disc: {
    position: 'absolute',
    top: '42%',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: colors.white,
  },
  title: {
    textAlign: 'center',
    color: colors.newBrand,
    fontSize: tipografy.sizeMiddleBig,
    fontFamily: tipografy.fontFamilies.montserratBold,
  },
  text: {
    textAlign: 'center',
    lineHeight: normalizeWidPx(21),
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratRegular,
  },
});
