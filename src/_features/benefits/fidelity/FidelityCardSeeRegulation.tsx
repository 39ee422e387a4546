import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, DialogWarning, Loader, ModalWindow, PageWrapper } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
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
        <PageWrapper barTitle="Regulamento" chevronDirection="down" onChevronPress={close}>
          {url !== '' && <Regulation url={url} />}
        </PageWrapper>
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
  content: { flex: 1 },
  loader: { position: 'absolute', top: normalizeWidPx(24), right: 0, left: 0 },
});
