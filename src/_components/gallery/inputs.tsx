/*
 * Sample sections for form fields, pickers, choices, ratings, navigation bars and tabs. Most
 * sections return a small component that plays the owner of the fields: it keeps the value in
 * state, passes it down and takes the change back through a callback. Fields that only show a
 * fixed look, such as an error or a disabled one, get a constant value and no callback. Nothing is
 * shared between sections or kept once they leave the page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/config/theme';
import type { PickedImage } from '@/platform/imagePicker/types';
import { BackNavigationBar } from '../backNavigationBar';
import { Icon } from '../icon';
import { ImagePicker } from '../imagePicker';
import { Input } from '../input';
import { InputCheckbox } from '../inputCheckbox';
import { InputDate } from '../inputDate';
import { InputLine } from '../inputLine';
import { InputRadio } from '../inputRadio';
import { InputTextArea } from '../inputTextArea';
import { RadioButton } from '../radioButton';
import { StarsRating } from '../starsRating';
import { CreditCardSVG, NoAddressSvg } from '../svg';
import { ToggleList, type ToggleSide, TopTabsToggle } from '../topTabsToggle';
import { State } from './State';

/**
 * `wide`, `tabs` and `white` cancel the page's padding of 16 to reach both edges of the screen.
 * `tabs` also fixes a height, as the scrolling page around it gives none.
 */
const styles = StyleSheet.create({
  section: { gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  wide: { gap: 16, marginHorizontal: -16 },
  tabs: { height: 240, marginHorizontal: -16 },
  white: { marginHorizontal: -16, backgroundColor: colors.sutil },
});

/**
 * Only the first box can be filled in, as its text goes into state and back. The others hold their
 * value to show the filled, faulty and locked looks.
 */
function Boxes() {
  const [name, setName] = useState('');
  return (
    <View style={styles.section}>
      <Input label="Nome completo" placeholder="Como você se chama?" value={name} onChangeText={setName} />
      <Input label="E-mail" value="marina@exemplo.com" />
      <Input label="CPF" value="123" error="CPF inválido" />
      <Input label="Celular" value="(79) 9 9999-9999" editable={false} />
    </View>
  );
}

/**
 * The first line can be typed in; each of the others shows one feature or state. `isError` marks a
 * line while `description` carries the words, whereas `errorMessage` brings its own. `readOnly`
 * and `editable={false}` appear separately so that their looks can be compared.
 */
function Lines() {
  const [street, setStreet] = useState('');
  return (
    <View style={styles.section}>
      <InputLine label="Rua" placeholder="Ex.: Rua das Flores" value={street} onChangeText={setStreet} />
      <InputLine label="Bairro" value="Centro" description="Como aparece na sua conta de luz" />
      <InputLine label="Complemento" value="" isError description="Diga ao menos o bloco" />
      <InputLine label="Número" value="12A" errorMessage="Só números, por favor" />
      <InputLine label="Cidade" value="Aracaju" leftIcon="chevron-right" />
      <InputLine label="CEP" value="49000-000" isLoading />
      <InputLine label="Estado" value="Sergipe" readOnly />
      <InputLine label="País" value="Brasil" editable={false} />
    </View>
  );
}

/**
 * The first area is controlled and limited to 100 characters. The second gets no value, so its
 * text is not held here.
 */
function TextAreas() {
  const [comment, setComment] = useState('Chegou quentinho!');
  return (
    <View style={styles.section}>
      <InputTextArea placeholder="O que achou do pedido?" value={comment} onChangeText={setComment} maxLength={100} />
      <InputTextArea placeholder="Conte mais" height={90} />
    </View>
  );
}

/**
 * One date starts empty, to show the placeholder, and the other already chosen. Both are kept as
 * strings, and the state setters are handed over as they are.
 */
function Dates() {
  const [birthday, setBirthday] = useState('');
  // Months count from 0, so 2 is March: this is 14 March 1995 at local midnight. `toISOString`
  // writes it in UTC, so at UTC-3 the text reads 1995-03-14T03:00:00.000Z.
  const [visit, setVisit] = useState(new Date(1995, 2, 14).toISOString());
  return (
    <View style={styles.section}>
      <InputDate
        label="Data de Nascimento"
        placeholder="Selecione sua data de nascimento"
        value={birthday}
        setValue={setBirthday}
      />
      <InputDate label="Data da visita" value={visit} setValue={setVisit} />
    </View>
  );
}

/**
 * Both pickers show the same list, so a picture added or removed in one changes the other; only
 * their limits differ. New pictures go to the end, and a result without `assets` adds nothing.
 * Removal goes by position, not by name: taking out position 1 of three keeps 0 and 2, even when
 * two files share a name.
 */
function Pictures() {
  // Starts with one entry so that the list is not empty. The long name shows how the picker copes
  // with a text wider than its row, and 900,000 bytes lie well under the 9.5 MB limit.
  const [images, setImages] = useState<PickedImage[]>([
    { fileName: 'pedido-que-chegou-com-um-nome-de-arquivo-bem-comprido.jpg', fileSize: 900_000 },
  ]);
  return (
    <View style={styles.section}>
      {[3, 1].map((limit) => (
        <State key={limit} name={`até ${limit}`}>
          <ImagePicker
            images={images}
            selectionLimit={limit}
            imagesSizeLimitInMB={9.5}
            imagePickerCallback={({ assets = [] }) => setImages([...images, ...assets])}
            removeImageCallback={(position) => setImages(images.filter((_, index) => index !== position))}
          />
        </State>
      ))}
    </View>
  );
}

/**
 * The plain, bordered and labelled groups share `chosen`, so a press in one moves the mark in the
 * other two. The text itself is the value compared, which is why it must be the same in each
 * group. The radios without text show the bare circle in both states.
 */
function Radios() {
  const [chosen, setChosen] = useState('Crédito à vista');
  // Shared by both sizes of checkbox, which therefore always agree.
  const [isChecked, setIsChecked] = useState(true);
  return (
    <View style={styles.section}>
      {['Crédito à vista', 'Débito'].map((text) => (
        <InputRadio key={text} text={text} selected={text === chosen} onPress={() => setChosen(text)} />
      ))}
      {['Crédito à vista', 'Débito'].map((text) => (
        <InputRadio key={text} hasBorder text={text} selected={text === chosen} onPress={() => setChosen(text)} />
      ))}
      <View style={styles.row}>
        <InputRadio />
        <InputRadio selected />
      </View>
      <View style={styles.row}>
        {(['md', 'sm'] as const).map((size) => (
          <InputCheckbox
            key={size}
            aria-label="Sem número"
            size={size}
            selected={isChecked}
            onPress={() => setIsChecked(!isChecked)}
          />
        ))}
      </View>
      {['Crédito à vista', 'Débito'].map((text) => (
        <RadioButton key={text} label={text} checked={text === chosen} onPress={() => setChosen(text)} />
      ))}
      <RadioButton label="Maior" circleButtonSize={30} checked />
    </View>
  );
}

/**
 * The list toggle reports only that it was pressed, not which side is wanted, so the owner works
 * out the other side itself.
 */
function Lists() {
  // Begins on the second side, which shows that the toggle follows `activeList` from the first
  // render.
  const [side, setSide] = useState<ToggleSide>('second');
  return (
    <View style={styles.white}>
      <ToggleList
        firstList="disponível"
        secondList="indisponível"
        activeList={side}
        handleToggle={() => setSide(side === 'first' ? 'second' : 'first')}
      />
    </View>
  );
}

/**
 * The first row takes presses and hands the score to the setter. The other two have no `onPress`:
 * one shows a half star at 4.5, the other is left without a score.
 */
function Stars() {
  const [score, setScore] = useState(3);
  return (
    <View style={styles.section}>
      <State name="para tocar">
        <StarsRating starsFilled={score} starSize={30} onPress={setScore} />
      </State>
      <State name="4,5">
        <StarsRating starsFilled={4.5} starSize={20} />
      </State>
      <State name="sem nota">
        <StarsRating starSize={14} />
      </State>
    </View>
  );
}

/**
 * Sections with state return an element and do not call the component as a function. The page runs
 * these functions during its own render, so a direct call would mix their hooks with the page's.
 */
export const inputs = {
  input: () => <Boxes />,
  inputLine: () => <Lines />,
  inputTextArea: () => <TextAreas />,
  inputDate: () => <Dates />,
  imagePicker: () => <Pictures />,
  radios: () => <Radios />,
  starsRating: () => <Stars />,
  // Shows both directions of the chevron, a long title with a component at its right, and a bar
  // with no chevron props and another background.
  backNavigationBar: () => (
    <View style={styles.wide}>
      <BackNavigationBar barTitle="MEUS CUPONS" chevronDirection="left" onChevronPress={() => undefined} />
      <BackNavigationBar
        barTitle="Falar com Pizzaria Bella Napoli do Centro"
        capitalizeBarTitle={false}
        chevronDirection="down"
        onChevronPress={() => undefined}
        rightComponent={<Icon name="share" color={colors.white} />}
      />
      <BackNavigationBar barTitle="Sem volta" style={{ backgroundColor: colors.newBrandRed }} />
    </View>
  ),
  // The same pair of tabs twice, the second time with its second tab disabled. The flag is turned
  // into a string because React does not take a boolean as a key.
  topTabsToggle: () => (
    <View style={styles.section}>
      {[false, true].map((isSecondTabDisabled) => (
        <View key={String(isSecondTabDisabled)} style={styles.tabs}>
          <TopTabsToggle
            firstTabName="pagar pelo app"
            secondTabName="pagar na entrega"
            firstTab={<CreditCardSVG />}
            secondTab={<NoAddressSvg />}
            toggleTabsBackground="gray"
            isSecondTabDisabled={isSecondTabDisabled}
          />
        </View>
      ))}
      <Lists />
    </View>
  ),
};
