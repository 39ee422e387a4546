import { useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackNavigationBar, Icon, Input, ModalWindow, Text } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { ButtonTransparent } from '@/legacy-components';
import { alerts } from '@/platform/alerts';
import { useSending } from '@/services/hooks';
import { Requests } from '@/services/requests';
import { type RootState, useAppSelector } from '@/store';
import { useSayFailure } from '@/store/useSayFailure';
import { BottomButton } from '../BottomButton';

type SuggestPlaceModalProps = { visible: boolean; onClose: () => void };

/** Takes the name of a shop that the person misses, for the city where they want things delivered. */
export const SuggestPlaceModal = ({ visible, onClose }: SuggestPlaceModalProps) => (
  <ModalWindow visible={visible} animationType="fade" onRequestClose={onClose} aria-label="Sugira um estabelecimento">
    <SafeAreaView style={styles.window}>
      <BackNavigationBar
        barTitle="Sugira um estabelecimento"
        rightComponent={<Icon name="close" color={colors.white} aria-label="Fechar" onPress={onClose} />}
      />
      <Suggestion />
    </SafeAreaView>
  </ModalWindow>
);

const IS_ANDROID = Platform.OS === 'android';
const FOCUS_DELAY = 300;

const SHORTEST_NAME = 3;
const LONGEST_NAME = 50;

const FAILED = 'Não foi possível enviar a sua sugestão. Por favor, tente novamente mais tarde.';

/** The city of the delivery address, which has an id only where the service is on offer. */
function selectCity({ location }: RootState) {
  const { municipioDisponivel, municipioIndisponivelData, destinoEntrega } = location;
  return municipioDisponivel ? destinoEntrega?.municipio : municipioIndisponivelData;
}

function Suggestion() {
  const city = useAppSelector(selectCity);
  const [placeNome, setPlaceNome] = useState('');
  const [submitted, setSubmitted] = useState(false);
  const [error, setError] = useState('');
  const sayFailure = useSayFailure(setError);
  const { isSending: loadingSugestao, send } = useSending();
  const field = useRef<TextInputInstance>(null);

  // Android opens no keyboard for a field that gets the focus before its window has it.
  useEffect(() => {
    if (!IS_ANDROID || submitted) return;
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [submitted]);

  const sendSuggestion = async () => {
    if (!city?.nome || !city.uf) {
      alerts.alert(
        'Você precisa adicionar o seu endereço na tela inicial para poder enviar uma sugestão :)',
        undefined,
        [{ text: 'Ok' }],
      );
      return;
    }
    setError('');
    const municipioId = '_id' in city ? city._id : undefined;
    try {
      const { r, errors } = await Requests.placeUsuarioSugestao(municipioId, city.nome, city.uf, placeNome);
      if (r) {
        setPlaceNome('');
        setSubmitted(true);
      } else sayFailure(errors?.join('\n') || FAILED);
    } catch {
      sayFailure(FAILED);
    }
  };

  if (submitted) {
    return (
      <View style={styles.thanks}>
        <Text look="title">Sugestão enviada</Text>
        <Text style={styles.centered}>
          Muito obrigado pela sugestão, vamos firmar essa parceria o mais rápido possível 😊
        </Text>
        <ButtonTransparent text="Enviar outra sugestão" textAlign="center" onPress={() => setSubmitted(false)} />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text look="title" face="montserratRegular" style={styles.centered}>
          Quem você quer no <Text face="montserratBold">tarvo?</Text>
        </Text>
        <Input
          ref={field}
          aria-label="Nome do estabelecimento"
          placeholder="Digite o nome do estabelecimento"
          autoFocus={!IS_ANDROID}
          maxLength={LONGEST_NAME}
          value={placeNome}
          onChangeText={setPlaceNome}
          error={error}
        />
      </ScrollView>
      <BottomButton
        text="Enviar"
        disabled={placeNome.trim().length < SHORTEST_NAME}
        loading={loadingSugestao}
        onPress={() => send(sendSuggestion)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.brand20 },
  page: { flex: 1, backgroundColor: colors.white },
  form: { flexGrow: 1, justifyContent: 'center', gap: normalizeWidPx(24), padding: PAGE_EDGE },
  thanks: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  centered: { textAlign: 'center' },
});
