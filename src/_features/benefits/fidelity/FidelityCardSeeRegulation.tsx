import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackNavigationBar, Button, DialogWarning, Loader, ModalWindow } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { WebPage } from '@/platform/webPage';
import { useGetFidelityCardRegulation } from '../queries/fidelityCards';

/** Opens the full regulation of the fidelity cards. */
export function FidelityCardSeeRegulation() {
  const { mutate: getRegulation, isPending } = useGetFidelityCardRegulation();
  const [url, setUrl] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const close = () => setUrl('');
  const closeWarning = () => setHasFailed(false);
  const open = () =>
    getRegulation(undefined, { onSuccess: (regulation) => setUrl(regulation.url), onError: () => setHasFailed(true) });

  return (
    <>
      <Button colorScheme="transparentRed" textOne="regulamento completo" loading={isPending} onPress={open} />
      <ModalWindow visible={url !== ''} onRequestClose={close} aria-label="Regulamento">
        <SafeAreaView style={styles.page}>
          <BackNavigationBar barTitle="Regulamento" chevronDirection="down" onChevronPress={close} />
          {url !== '' && <Regulation url={url} />}
        </SafeAreaView>
      </ModalWindow>
      <DialogWarning
        visible={hasFailed}
        handleClose={closeWarning}
        title="Ops!"
        description="Um erro inesperado ocorreu. Por favor, tente novamente mais tarde."
        primaryButton={{ colorScheme: 'white', textOne: 'entendi', onPress: closeWarning }}
      />
    </>
  );
}

function Regulation({ url }: { url: string }) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.content}>
      <WebPage url={url} title="Regulamento" onLoadEnd={() => setIsLoading(false)} style={styles.content} />
      {isLoading && <Loader style={styles.loader} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1 },
  loader: { position: 'absolute', top: normalizeWidPx(24), right: 0, left: 0 },
});
