import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button, ButtonIcon, ModalWindow, StarsRating, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { useIsOpen, useSending } from '@/services/hooks';
import { Requests } from '@/services/requests';
import { openAppGoogleStore } from '@/services/storePage';
import { useAppDispatch, useAppSelector } from '@/store';
import { failureText, sendError } from '@/store/actions/errorActions';
import { tellFailure } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';

type OrderEvaluateAppModalProps = { isVisible: boolean; handleClose: () => void };

/** Leads somebody who is happy with an order to the app's page in the store. */
export const OrderEvaluateAppModal = ({ isVisible, handleClose }: OrderEvaluateAppModalProps) => (
  <ModalWindow visible={isVisible} animationType="fade" onBackdropPress={handleClose} aria-label="Avalie o app">
    <Invitation handleClose={handleClose} />
  </ModalWindow>
);

function Invitation({ handleClose }: Pick<OrderEvaluateAppModalProps, 'handleClose'>) {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  const isOpen = useIsOpen();
  const { isSending, send } = useSending();

  const handleEvaluatePress = async () => {
    if (!usuario) return;
    try {
      await Requests.setUsuarioCriouAvaliacao(usuario._id);
      if (!isOpen()) return;
      openAppGoogleStore();
      handleClose();
    } catch (failure) {
      dispatch(tellFailure());
      dispatch(sendError(`MeuPedidoScreen.setUsuarioCriouAvaliacao(). ${failureText(failure)} }`, 31));
    }
  };

  return (
    <>
      <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.backdrop]} />
      <SafeAreaView pointerEvents="box-none" style={styles.layer}>
        <ButtonIcon
          icon="close"
          iconSize={normalizeWidPx(28)}
          iconColor={colors.white}
          aria-label="Fechar"
          hitSlop={10}
          onPress={handleClose}
          style={styles.close}
        />
        <View style={styles.card}>
          <StarsRating starSize={36} starsFilled={5} />
          <Text size="sizeTitle01" style={styles.text}>
            “Aproveite sua <Text face="montserratBold">felicidade</Text>
            {'\n'} e nos deixe uma<Text face="montserratBold"> avaliação”😍</Text>
          </Text>
        </View>
        <Button textOne="Avaliar" loading={isSending} onPress={() => send(handleEvaluatePress)} style={styles.button} />
      </SafeAreaView>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.bgModal },
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(20) },
  close: { position: 'absolute', top: normalizeWidPx(16), right: normalizeWidPx(16) },
  card: {
    alignItems: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(24),
    borderRadius: normalizeWidPx(16),
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center' },
  button: { width: normalizeWidPx(200), borderColor: colors.midGreen, backgroundColor: colors.midGreen },
});
