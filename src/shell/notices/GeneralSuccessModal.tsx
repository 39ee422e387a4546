import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { WINDOW_TITLE } from '@/_components/modalWindow';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeGeneralSuccessModal } from '@/store/actions/noticeActions';

/** Has no button: a press anywhere closes it. */
export function GeneralSuccessModal() {
  const dispatch = useAppDispatch();
  const message = useAppSelector(({ notification }) => notification.generalSuccessMsg);
  const title = useAppSelector(({ notification }) => notification.generalSuccessTitle);
  const close = () => dispatch(closeGeneralSuccessModal());
  return (
    <Pressable style={styles.screen} onPress={close} aria-label="Fechar">
      <View style={styles.sheet} role="status">
        <Text id={WINDOW_TITLE} look="title">
          {title || 'Oba!'}
        </Text>
        <Text style={styles.message}>{message}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.modalBlackSemiTransparentBg },
  sheet: {
    paddingTop: normalizeWidPx(24),
    paddingBottom: normalizeWidPx(40),
    paddingHorizontal: normalizeWidPx(28),
    gap: normalizeWidPx(10),
    alignItems: 'center',
    borderTopLeftRadius: normalizeWidPx(24),
    borderTopRightRadius: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  message: { textAlign: 'center' },
});
