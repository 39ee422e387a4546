import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button, Input, ModalWindow, Text } from '@/_components';
import { colors, normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { emailValidation } from '@/helpers';
import type { Id } from '@/records';
import { useSending } from '@/services/hooks';
import { Requests } from '@/services/requests';
import { userHasSeenEmailModal } from '@/services/storage';
import { useSayFailure } from '@/store/useSayFailure';
import { Smile } from './Smile';

const INVALID = 'Informe um email válido';
const FAILED = 'Não foi possível cadastrar seu e-mail, por favor tente mais tarde';

type EmailModalProps = { visible: boolean; usuarioId: Id; onClose: () => void };

/** Asks whether the person has an e-mail address, and takes it. After an answer it does not ask again. */
export const EmailModal = ({ visible, usuarioId, onClose }: EmailModalProps) => (
  <ModalWindow visible={visible} animationType="fade" onRequestClose={onClose} aria-label="O lumeco quer saber">
    <SafeAreaView style={styles.layer}>
      <View style={styles.card}>
        <Question usuarioId={usuarioId} onClose={onClose} />
      </View>
    </SafeAreaView>
  </ModalWindow>
);

function Question({ usuarioId, onClose }: Omit<EmailModalProps, 'visible'>) {
  const [view, setView] = useState<'question' | 'input' | 'done'>('question');
  const [email, setEmail] = useState('');
  const [error, setError] = useState('');
  const sayFailure = useSayFailure(setError);
  const { isSending, send } = useSending();

  const rememberAnswer = () => userHasSeenEmailModal.set(true, usuarioId).catch(() => {});
  const closeForGood = () => {
    rememberAnswer();
    onClose();
  };

  const save = async () => {
    setError('');
    if (!emailValidation(email.trim())) {
      setError(INVALID);
      return;
    }
    try {
      const { r, errors } = await Requests.sendUserEmail(usuarioId, email);
      if (r) {
        rememberAnswer();
        setView('done');
      } else sayFailure(errors?.join('\n') || FAILED);
    } catch {
      sayFailure(FAILED);
    }
  };

  if (view === 'question') {
    return (
      <>
        <Smile />
        <Text>o lumeco quer saber</Text>
        <Text look="title" face="montserratRegular">
          Você possui <Text face="montserratBold">email?</Text>
        </Text>
        <Button textOne="sim" onPress={() => setView('input')} style={styles.button} />
        <Button colorScheme="transparentPurple" textOne="não" onPress={closeForGood} style={styles.button} />
      </>
    );
  }
  if (view === 'done') {
    return (
      <>
        <Smile isBig />
        <Text look="title" face="montserratRegular">
          tudo <Text face="montserratBold">certo</Text>
        </Text>
        <Text style={styles.centered}>
          Você pode editar seu e-mail a qualquer momento através da tela Meus dados {'>'} Dados básicos
        </Text>
        <Button colorScheme="transparentPurple" textOne="fechar" onPress={closeForGood} style={styles.button} />
      </>
    );
  }
  return (
    <>
      <Smile />
      <Text look="title" face="montserratRegular">
        qual o seu melhor <Text face="montserratBold">email?</Text>
      </Text>
      <Text look="small">não iremos te mandar spam.</Text>
      <Input
        aria-label="E-mail"
        placeholder="digite seu email"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoFocus
        editable={!isSending}
        value={email}
        onChangeText={setEmail}
        error={error}
        contentContainerStyle={styles.field}
      />
      <Button textOne="salvar" loading={isSending} onPress={() => send(save)} style={styles.button} />
      <Button
        colorScheme="transparentPurple"
        textOne="fechar"
        disabled={isSending}
        onPress={onClose}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    alignItems: 'center',
    gap: normalizeWidPx(12),
    width: WIDTH_SCREEN_PERCENT(95),
    padding: normalizeWidPx(24),
    borderRadius: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  button: { alignSelf: 'stretch' },
  field: { alignSelf: 'stretch' },
  centered: { textAlign: 'center' },
});
