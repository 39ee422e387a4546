import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { CloseMark } from './CloseMark';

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
    <CloseMark onPress={onClose} />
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
const RADIUS = normalizeWidPx(12);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  question: {
    width: '60%',
    justifyContent: 'center',
    paddingVertical: normalizeWidPx(20),
    paddingHorizontal: RADIUS,
    borderTopLeftRadius: RADIUS,
    borderBottomLeftRadius: RADIUS,
    backgroundColor: colors.white,
  },
  message: {
    color: colors.brand20,
    fontSize: tipografy.sizeMiniBody,
    lineHeight: normalizeWidPx(20),
    fontFamily: montserratMedium,
  },
  screenName: { fontSize: tipografy.sizeTitle01, fontFamily: montserratBold },
  go: {
    width: '20%',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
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
