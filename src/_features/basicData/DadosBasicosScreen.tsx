import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon, Loader, ModalWindow, Text } from '@/_components';
import { colors, normalizeWidPx, tipografy, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import { maskDigits } from '@/helpers';
import { ButtonMain } from '@/legacy-components';
import type { Usuario } from '@/records';
import { facebookRegisterCompletedRecord, logFirebaseEvent } from '@/services/analytics';
import { userHasSeenEmailModal } from '@/services/storage';
import { useAppDispatch, useAppSelector } from '@/store';
import { refreshUsuarioData } from '@/store/actions/authActions';
import { emailModalMustBeShown } from '@/store/actions/navFlags';
import { selectSignedInUsuario } from '@/store/selectors';
import { BasicTextInput } from './BasicTextInput';
import { type BasicData, basicDataFaults } from './basicDataFaults';
import { PartyHorn } from './PartyHorn';
import { saveBasicData } from './saveBasicData';

type Question = {
  /** Says what the data is for; without it, that an order needs them. */
  titleText?: string;
  /** Asks for the e-mail alone. */
  emailIsRequired?: boolean;
  /** Name, CPF and e-mail are asked for: the e-mail can't be left out. */
  emailIsRequireWithThreeFields?: boolean;
  /** The person's record, if the host has just loaded it. Otherwise the sheet loads it. */
  person?: Usuario;
};

type DadosBasicosScreenProps = Question & {
  visible: boolean;
  /**
   * Called when the data are saved. The sheet stays busy until the host hides it. Where only the e-mail was asked for,
   * there is no `saved`.
   */
  onSuccess: (saved?: Partial<Usuario>) => void;
  /** Called when the person closes the sheet, by the button or the back key. */
  onCancel: () => void;
};

/**
 * Asks for the name, CPF and e-mail that an order, a card or a coupon needs, and saves them. It is a window of its own,
 * which starts anew whenever it shows:
 *
 *     <DadosBasicosScreen
 *       visible={isAsking}
 *       emailIsRequireWithThreeFields
 *       onSuccess={() => { setIsAsking(false); goOn(); }}
 *       onCancel={() => setIsAsking(false)}
 *     />
 *
 * `useMissingBasicData` finds out what has to be asked for and gives the sheet's properties.
 */
export function DadosBasicosScreen({ visible, onSuccess, onCancel, ...question }: DadosBasicosScreenProps) {
  const [isSaving, setIsSaving] = useState(false);
  const [showing, setShowing] = useState({ visible, count: 0 });
  if (visible !== showing.visible) {
    setShowing({ visible, count: showing.count + Number(visible) });
    // After its last success the sheet has stayed busy.
    if (visible) setIsSaving(false);
  }
  return (
    <ModalWindow visible={visible} onRequestClose={isSaving ? undefined : onCancel} aria-label="Quase lá!">
      <Sheet
        key={showing.count}
        question={question}
        isSaving={isSaving}
        setIsSaving={setIsSaving}
        onSuccess={onSuccess}
        onCancel={onCancel}
      />
    </ModalWindow>
  );
}

type SheetProps = Pick<DadosBasicosScreenProps, 'onSuccess' | 'onCancel'> & {
  question: Question;
  isSaving: boolean;
  setIsSaving: (isSaving: boolean) => void;
};

function Sheet({ question, isSaving, setIsSaving, onSuccess, onCancel }: SheetProps) {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  // Kept as it was at the opening: the host drops the question when it hides the sheet, which still shows for a moment.
  const [{ titleText, emailIsRequired: onlyEmail = false, emailIsRequireWithThreeFields, person }] = useState(question);
  const [data, setData] = useState(person && basicDataOf(person));
  const [faults, setFaults] = useState<Partial<BasicData>>({});
  const [msgFeedback, setMsgFeedback] = useState('');
  // A ref, because a second quick press comes before `isSaving` is drawn.
  const isSent = useRef(false);
  const cpfInput = useRef<TextInputInstance>(null);
  const emailInput = useRef<TextInputInstance>(null);

  useEffect(() => {
    if (person) return;
    dispatch(refreshUsuarioData(false, 'nao')).then((renewed) => setData(basicDataOf(renewed ?? usuario ?? {})));
  }, []);

  const type = (field: keyof BasicData) => (text: string) => {
    setData((typed) => typed && { ...typed, [field]: field === 'cpf' ? maskCpf(text) : text });
    setFaults((found) => ({ ...found, [field]: undefined }));
  };

  const confirm = async () => {
    if (!usuario || !data || isSent.current) return;
    const found = basicDataFaults(data, { onlyEmail, isEmailNeeded: Boolean(emailIsRequireWithThreeFields) });
    setFaults(found);
    if (Object.values(found).some(Boolean)) return;
    isSent.current = true;
    setIsSaving(true);
    setMsgFeedback('');
    const { saved, refusal } = await saveBasicData(usuario._id, data, onlyEmail);
    if (refusal === undefined) {
      onSuccess(saved);
      if (onlyEmail) {
        userHasSeenEmailModal.set(true, usuario._id);
        dispatch(emailModalMustBeShown(false));
      } else {
        logFirebaseEvent('sign_up');
        facebookRegisterCompletedRecord();
      }
      return;
    }
    isSent.current = false;
    setIsSaving(false);
    if (onlyEmail) setFaults({ email: refusal });
    else setMsgFeedback(refusal);
  };

  const field = (name: keyof BasicData) => ({
    value: data?.[name],
    onChangeText: type(name),
    isError: Boolean(faults[name]),
    errorText: faults[name],
  });

  return (
    <SafeAreaView edges={['top']} pointerEvents="box-none" style={styles.layer}>
      <SafeAreaView edges={['bottom']} style={styles.panel}>
        <ScrollView
          alwaysBounceVertical={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <View style={styles.heading}>
            <Text look="title" accessibilityRole="header">
              Quase lá!
            </Text>
            <PartyHorn />
          </View>
          {data ? (
            <>
              <Text size="sizeSubTitle02" style={styles.title}>
                {titleText ?? 'Para finalizar esse pedido precisamos\nte conhecer melhor:'}
              </Text>
              {!onlyEmail && (
                <>
                  <BasicTextInput
                    inputTitle="como podemos "
                    inputTitleBoldText="te chamar?"
                    placeholder="digite seu nome e sobrenome"
                    autoComplete="name"
                    returnKeyType="next"
                    submitBehavior="submit"
                    onSubmitEditing={() => (usuario?.cpf ? emailInput : cpfInput).current?.focus()}
                    {...field('nome')}
                  />
                  <BasicTextInput
                    ref={cpfInput}
                    inputTitle="qual o seu "
                    inputTitleBoldText="cpf?"
                    placeholder="digite seu cpf"
                    keyboardType="numeric"
                    editable={!usuario?.cpf}
                    returnKeyType="next"
                    submitBehavior="submit"
                    onSubmitEditing={() => emailInput.current?.focus()}
                    {...field('cpf')}
                  />
                </>
              )}
              <BasicTextInput
                ref={emailInput}
                inputTitle="seu melhor "
                inputTitleBoldText="email"
                placeholder="digite seu email"
                keyboardType="email-address"
                autoCapitalize="none"
                autoComplete="email"
                returnKeyType="done"
                onSubmitEditing={confirm}
                {...field('email')}
              />
              {msgFeedback !== '' && (
                <Text look="small" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.centered}>
                  {msgFeedback}
                </Text>
              )}
              <Text look="small" style={styles.centered}>
                Você pode editar seus dados a qualquer momento através do menu
                <Text face="montserratBold"> Opções </Text>
                <Icon name="menu" size={tipografy.sizeSubTitle02} />
              </Text>
              <ButtonMain textEnd="confirmar" loading={isSaving} onPress={confirm} />
              <ButtonMain
                noBorder
                textEnd="fechar"
                aria-hidden={isSaving}
                disabled={isSaving}
                onPress={onCancel}
                style={isSaving && styles.unseen}
              />
            </>
          ) : (
            <Loader style={styles.wait} />
          )}
        </ScrollView>
      </SafeAreaView>
    </SafeAreaView>
  );
}

const maskCpf = (text: string) => maskDigits('999.999.999-99', text);

const basicDataOf = ({ nome = '', cpf = '', email = '' }: Partial<Usuario>): BasicData => ({
  nome,
  cpf: maskCpf(cpf),
  email,
});

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  panel: {
    flexShrink: 1,
    width: WIDTH_SCREEN_PERCENT(95),
    borderTopLeftRadius: normalizeWidPx(24),
    borderTopRightRadius: normalizeWidPx(24),
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  content: { padding: normalizeWidPx(24), paddingBottom: normalizeWidPx(12), gap: normalizeWidPx(12) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(10) },
  title: { marginBottom: normalizeWidPx(8), textAlign: 'center' },
  centered: { marginBottom: normalizeWidPx(4), textAlign: 'center' },
  // The hidden button keeps its place, so that the sheet doesn't move.
  unseen: { opacity: 0 },
  wait: { minHeight: normalizeWidPx(160) },
});
