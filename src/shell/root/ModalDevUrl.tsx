import { useState } from 'react';
import { KeyboardAvoidingView, Modal, StyleSheet, TextInput, View } from 'react-native';
import { Text } from '@/_components';
import { setApiUrl } from '@/config/apiAddress';
import { colors, normalizeWidPx, WIDTH_SCREEN } from '@/config/theme';
import { ButtonMain } from '@/legacy-components';
import { settings } from '@/platform/settings';
import { setApiClientBaseUrl } from '@/services/http/apiClient';
import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import { localStorageItems } from '@/services/storage';

type ModalDevUrlProps = {
  /** The address of the last run; empty asks for one. */
  apiUrl: string;
  onApplied: () => void;
};

/** Lets the developer choose the server, before the first request leaves. */
export function ModalDevUrl({ apiUrl, onApplied }: ModalDevUrlProps) {
  const [isKeeping, setIsKeeping] = useState(apiUrl !== '');
  const [address, setAddress] = useState(apiUrl);
  const [isLoading, setIsLoading] = useState(false);

  const apply = async (text: string) => {
    const chosen = text.replace(/\/$/, '');
    setIsLoading(true);
    try {
      await localStorageItems.dynamicDevUrl.set(chosen);
      setApiUrl(chosen);
      setApiClientBaseUrl(chosen);
      HttpClientAdapter.getInstance().setBaseUrl(chosen);
      onApplied();
    } catch {
      // Nothing was applied: the modal stays open for another try.
      setIsLoading(false);
    }
  };

  return (
    <Modal transparent visible aria-label="Url">
      <KeyboardAvoidingView behavior="padding" style={styles.window}>
        <View style={styles.card}>
          {isKeeping ? (
            <>
              <Text face="montserratBold" color="black">
                {'Deseja manter a mesma url? '}
              </Text>
              <Text style={styles.address}>{address}</Text>
              <ButtonMain secundary strong textFirst="sim" style={styles.button} onPress={() => apply(address)} />
              <ButtonMain
                secundary
                textFirst="não"
                style={styles.button}
                onPress={() => {
                  setIsKeeping(false);
                  setAddress('');
                }}
              />
            </>
          ) : (
            <>
              <Text face="montserratBold" color="black">
                Coloque a sua url logo abaixo :)
              </Text>
              <TextInput
                allowFontScaling={false}
                aria-label="Url"
                autoCapitalize="none"
                autoCorrect={false}
                value={address}
                onChangeText={setAddress}
                style={styles.input}
              />
              <ButtonMain
                secundary
                strong
                loading={isLoading}
                disabled={isLoading}
                textFirst="confirmar"
                style={styles.button}
                onPress={() => apply(address)}
              />
              <ButtonMain
                secundary
                textFirst="staging"
                style={styles.button}
                onPress={() => apply(settings.STAGING_API_URL ?? '')}
              />
            </>
          )}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  card: {
    width: WIDTH_SCREEN * 0.9,
    height: normalizeWidPx(230),
    padding: normalizeWidPx(30),
    paddingBottom: 0,
    alignItems: 'center',
    borderTopLeftRadius: normalizeWidPx(20),
    borderTopRightRadius: normalizeWidPx(20),
    backgroundColor: colors.white,
  },
  address: { marginVertical: normalizeWidPx(12) },
  input: {
    width: WIDTH_SCREEN * 0.8,
    height: normalizeWidPx(40),
    marginBottom: normalizeWidPx(12),
    borderBottomWidth: 1,
    borderColor: colors.black,
  },
  button: { height: normalizeWidPx(44), marginBottom: normalizeWidPx(10) },
});
