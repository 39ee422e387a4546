import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { colors, normalizeWidPx } from '@/config/theme';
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
        <Text id={WINDOW_TITLE} look="label" color="brand20" style={styles.message}>
          {message}
          <Text size="sizeTitle01" face="montserratBold">
            {screenName}
          </Text>
        </Text>
      </View>
      <Touchable onPress={onPressToContinue} aria-label="Ir" style={styles.go}>
        <Text look="title" color="brandDark">
          Ir
        </Text>
      </Touchable>
    </View>
    <Touchable onPress={onClose} aria-label="Voltar" style={styles.back}>
      <Text look="title" color="white">
        Voltar
      </Text>
    </Touchable>
  </>
);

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
  message: { lineHeight: normalizeWidPx(20) },
  go: {
    width: '20%',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
    backgroundColor: colors.newBrandGreen,
  },
  back: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    padding: normalizeWidPx(18),
    backgroundColor: colors.brandDark,
  },
});
