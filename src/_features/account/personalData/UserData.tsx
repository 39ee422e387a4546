import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Button, Input, InputDate, InputRadio, KeyboardFrame, PageWrapper, Text } from '@/_components';
import { useGetRefreshedUser } from '@/_features/basicData/useGetRefreshedUser';
import { type ColorName, colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { maskDigits } from '@/helpers';
import { keyboard } from '@/platform/keyboard';
import { logFirebaseEvent } from '@/services/analytics';
import { textForPerson } from '@/services/errors';
import { useSending } from '@/services/hooks';
import { isRefused } from '@/services/http/client';
import { Requests } from '@/services/requests';
import { useAppSelector } from '@/store';
import { selectSignedInUsuario } from '@/store/selectors';
import { ENUM_USER_GENDER } from '@/store/slices/auth';
import { useSayFailure } from '@/store/useSayFailure';
import { fieldsOf, hasChanges, recordOf, type UserFields, userDataFaults } from './userData';

const GENDERS = Object.values(ENUM_USER_GENDER);
const LONGEST_TEXT = 150;

const maskCpf = (text: string) => maskDigits('999.999.999-99', text);

const FAILED = 'Tivemos um problema.\nEmail inválido';

/** The form in which the person reads and corrects their own data. */
export function UserData() {
  const usuario = useAppSelector(selectSignedInUsuario);
  const { getRefreshedUser } = useGetRefreshedUser();
  const [fields, setFields] = useState<UserFields>();
  const [faults, setFaults] = useState<Partial<UserFields>>({});
  const [feedback, setFeedback] = useState<{ text: string; color: ColorName }>();
  const sayFailure = useSayFailure((text) => setFeedback({ text, color: 'danger20' }));
  const { isSending, send } = useSending();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);

  useEffect(() => {
    getRefreshedUser().then((refreshed) => setFields(fieldsOf(refreshed ?? usuario)));
  }, []);

  const hasFaultAtTop = Boolean(faults.nome || faults.socialName || faults.email);
  useEffect(() => {
    // On a small phone the faulty field may be out of sight: the button would seem to do nothing.
    if (hasFaultAtTop) scroll.current?.scrollTo({ y: 0 });
  }, [faults, hasFaultAtTop]);

  if (!fields) return <PageWrapper barTitle="Dados pessoais" chevronDirection="left" loading />;

  const change = (name: keyof UserFields) => (text: string) => setFields({ ...fields, [name]: text });

  const save = async () => {
    if (!usuario) return;
    try {
      const { r, errors } = await Requests.setUsuarioDadosBasicos(recordOf(usuario._id, fields));
      if (!r) {
        sayFailure(errors?.join('\n') || FAILED);
        return;
      }
    } catch (failure) {
      sayFailure(isRefused(failure) ? FAILED : textForPerson(failure as Error));
      return;
    }
    logFirebaseEvent('sign_up');
    // An emptied nickname is not sent, and the old one stands.
    const socialName = fields.socialName || (usuario.socialName ?? '');
    if (socialName !== fields.socialName) setFaults({ socialName: 'O apelido não pode ficar vazio.' });
    if (hasChanges({ ...fields, socialName }, usuario)) setFeedback({ text: 'Tudo certo 😉!', color: 'newBrand' });
    // Shows the e-mail and the nickname as the server has them.
    setFields((typed) => typed && { ...typed, email: typed.email.trim(), socialName: typed.socialName || socialName });
    await getRefreshedUser();
  };

  const handleSavePress = () => {
    const found = userDataFaults(fields);
    setFaults(found);
    setFeedback(undefined);
    if (Object.values(found).some(Boolean)) return;
    keyboard.dismiss();
    send(save);
  };

  return (
    // An iPhone's scroll view makes room for the keyboard by itself.
    <KeyboardFrame enabled={Platform.OS !== 'ios'} style={styles.page}>
      <PageWrapper barTitle="Dados pessoais" chevronDirection="left">
        <ScrollView
          ref={scroll}
          // The outcome of saving appears above the button, and pushes it down.
          onContentSizeChange={() => feedback && !hasFaultAtTop && scroll.current?.scrollToEnd()}
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <Input
            label="Nome completo"
            placeholder="Digite aqui o seu nome"
            autoComplete="name"
            maxLength={LONGEST_TEXT}
            value={fields.nome}
            onChangeText={change('nome')}
            error={faults.nome}
          />
          <Input
            label="Apelido"
            placeholder="Digite aqui o seu apelido"
            maxLength={LONGEST_TEXT}
            value={fields.socialName}
            onChangeText={change('socialName')}
            error={faults.socialName}
          />
          <InputDate
            label="Data de Nascimento"
            placeholder="Selecione sua data de nascimento"
            value={fields.birthday}
            setValue={change('birthday')}
          />
          <Input
            label="Email"
            placeholder="Digite aqui o seu email"
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
            maxLength={LONGEST_TEXT}
            value={fields.email}
            onChangeText={change('email')}
            error={faults.email}
          />
          <View accessibilityRole="radiogroup" aria-label="Gênero" style={styles.genders}>
            <Text look="label">Gênero</Text>
            {GENDERS.map((gender) => (
              <InputRadio
                key={gender}
                hasBorder
                text={gender}
                selected={fields.gender === gender}
                onPress={() => change('gender')(gender)}
              />
            ))}
          </View>
          <Input
            label="CPF"
            placeholder="Digite aqui o seu CPF"
            keyboardType="phone-pad"
            maxLength={14}
            editable={!usuario?.cpf}
            value={maskCpf(fields.cpf)}
            onChangeText={(text) => change('cpf')(maskCpf(text))}
            error={faults.cpf}
          />
          {feedback && (
            <Text color={feedback.color} accessibilityLiveRegion="polite" style={styles.feedback}>
              {feedback.text}
            </Text>
          )}
          <Button
            textOne="salvar"
            disabled={!isSending && !hasChanges(fields, usuario)}
            loading={isSending}
            onPress={handleSavePress}
          />
        </ScrollView>
      </PageWrapper>
    </KeyboardFrame>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { gap: normalizeWidPx(16), padding: PAGE_EDGE },
  genders: { gap: normalizeWidPx(8) },
  feedback: { textAlign: 'center' },
});
