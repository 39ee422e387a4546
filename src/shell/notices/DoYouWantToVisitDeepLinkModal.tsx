import { StyleSheet, Text, View } from 'react-native';
import { Icon, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type DoYouWantToVisitDeepLinkModalProps = {
  message: string;
  /** Stands in bold right after the message. */
  screenName: string;
  onPressToContinue: () => void;
  onClose: () => void;
};

export const DoYouWantToVisitDeepLinkModal = ({
  message,
  screenName,
  onPressToContinue,
  onClose,
}: DoYouWantToVisitDeepLinkModalProps) => (
  <>
    <Icon
      set="fontAwesome"
      name="times"
      size={30}
      color={colors.white}
      onPress={onClose}
      aria-label="Fechar"
      style={styles.close}
    />
    <View style={styles.row}>
      <View style={styles.question}>
        <Text style={styles.message}>
          {message}
          <Text style={styles.screenName}>{screenName}</Text>
        </Text>
      </View>
      <Touchable onPress={onPressToContinue} aria-label="Ir" style={styles.go}>
        <Text style={styles.goText}>Ir</Text>
      </Touchable>
    </View>
    <Touchable onPress={onClose} aria-label="Voltar" style={styles.back}>
      <Text style={styles.backText}>Voltar</Text>
    </Touchable>
  </>
);

const { montserratMedium, montserratBold } = tipografy.fontFamilies;

const styles = StyleSheet.create({
  close: { position: 'absolute', top: normalizeWidPx(48), right: normalizeWidPx(24) },
  row: { flexDirection: 'row', justifyContent: 'center', gap: normalizeWidPx(4) },
  question: {
    width: '60%',
    padding: normalizeWidPx(16),
    borderTopLeftRadius: normalizeWidPx(12),
    borderBottomLeftRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  message: { color: colors.brand20, fontSize: tipografy.sizeSubTitle, fontFamily: montserratMedium },
  screenName: { fontFamily: montserratBold },
  go: {
    width: '20%',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: normalizeWidPx(12),
    borderBottomRightRadius: normalizeWidPx(12),
    backgroundColor: colors.newBrandGreen,
  },
  goText: { color: colors.brandDark, fontSize: tipografy.sizeBig, fontFamily: montserratBold },
  back: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    padding: normalizeWidPx(18),
    backgroundColor: colors.brandDark,
  },
  backText: { color: colors.white, fontSize: tipografy.sizeTitle01, fontFamily: montserratBold },
});
