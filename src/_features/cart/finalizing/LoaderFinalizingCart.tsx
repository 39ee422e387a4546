import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Button, DarkClock, Icon, Text } from '@/_components';
import { ErrorCartSVG, OrderPlacedSvg } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeCarrinhoFinalizandoModal } from '@/store/actions/noticeActions';

/** An order on its way, and then whether it was placed. */
export function LoaderFinalizingCart() {
  const isLoading = useAppSelector(({ notification }) => notification.carrinhoFinalizandoLoading);
  const result = useAppSelector(({ notification }) => notification.carrinhoFinalizandoResult);
  if (isLoading) {
    return (
      <View style={[styles.screen, styles.loading]}>
        <Text size="sizeBig" face="montserratBold" color="white">
          Finalizando o pedido
        </Text>
        <ActivityIndicator size="large" color={colors.white} accessibilityLabel="Carregando" />
      </View>
    );
  }
  return result ? <Placed /> : <Failed />;
}

const Placed = () => (
  <View style={[styles.screen, styles.placed]}>
    <DarkClock />
    <OrderPlacedSvg />
    <Text size="sizeBig" face="montserratBold" style={styles.centred}>
      Seu pedido foi realizado{'\n'}com <Text color="newBrandRed">sucesso</Text>!
    </Text>
  </View>
);

function Failed() {
  const dispatch = useAppDispatch();
  const closeFinalizingCartModalError = () => dispatch(closeCarrinhoFinalizandoModal());
  return (
    <View style={styles.failed}>
      <Pressable style={StyleSheet.absoluteFill} onPress={closeFinalizingCartModalError} aria-hidden tabIndex={-1} />
      <View style={styles.card}>
        <View style={styles.cross}>
          <Icon name="close" color={colors.brownGray} onPress={closeFinalizingCartModalError} aria-label="Fechar" />
        </View>
        <ErrorCartSVG width={normalizeWidPx(180)} height={normalizeWidPx(135)} />
        <Text look="title" color="newBrandRed" style={styles.centred}>
          O seu pedido não pôde ser finalizado.
        </Text>
        <Text style={styles.centred}>Tente novamente em instantes.</Text>
        <Button textOne="entendido" onPress={closeFinalizingCartModalError} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(28) },
  loading: { backgroundColor: colors.brand20 },
  placed: { backgroundColor: colors.white, padding: normalizeWidPx(24) },
  centred: { textAlign: 'center' },
  failed: {
    flex: 1,
    justifyContent: 'center',
    padding: normalizeWidPx(24),
    backgroundColor: colors.modalBlackSemiTransparentBg,
  },
  card: {
    alignItems: 'center',
    gap: normalizeWidPx(12),
    padding: normalizeWidPx(20),
    borderRadius: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  cross: { alignSelf: 'flex-end' },
  button: { alignSelf: 'stretch', marginTop: normalizeWidPx(8) },
});
