import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { Button, Carousel, Dialog, Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type Texts = {
  firstTextWithoutBold: string;
  boldText: string;
  finalTextWithoutBold: string;
  finalBoldText?: string;
};

/** Blanks move the second line of a centred text to where it looks right. */
const secondLine = (blanks: number, text: string) => `\n${' '.repeat(blanks)}${text}`;
const isAndroid = Platform.OS === 'android';

const PIX_STEPS: { id: string; texts: Texts }[] = [
  {
    id: '1',
    texts: {
      firstTextWithoutBold: '1º passo: Copie o seu',
      boldText: ' código pix',
      finalTextWithoutBold: secondLine(isAndroid ? 15 : 0, 'aqui no Lumeco'),
    },
  },
  {
    id: '2',
    texts: {
      firstTextWithoutBold: '2º passo: Acesse o',
      boldText: ' aplicativo',
      finalTextWithoutBold: secondLine(2, 'da sua instituição financeira'),
    },
  },
  {
    id: '3',
    texts: {
      firstTextWithoutBold: ' 3º passo: Clique no',
      boldText: ' ícone PIX',
      finalTextWithoutBold: secondLine(4, 'lá existe uma aba'),
      finalBoldText: ' "Pagar"',
    },
  },
  {
    id: '4',
    texts: {
      firstTextWithoutBold: ' 4º passo: Agora é só colocar o',
      boldText: ' código',
      finalTextWithoutBold: secondLine(isAndroid ? 18 : 1, 'que você copiou aqui'),
    },
  },
];

/** The way to the explanation of Pix. */
export function PaymentAboutPix() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} style={styles.link}>
        <Icon name="info-outline" size={normalizeWidPx(16)} color={colors.defaultGray70} />
        <Text look="small">Saiba mais</Text>
      </Touchable>
      <PaymentAboutPixModal visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

type PaymentAboutPixModalProps = { visible: boolean; onClose: () => void };

const PaymentAboutPixModal = ({ visible, onClose }: PaymentAboutPixModalProps) => (
  <Dialog
    visible={visible}
    handleClose={onClose}
    testID="payment-about-pix-modal"
    aria-label="É super fácil pagar com o PIX!"
    contentContainerStyle={styles.sheet}
  >
    <Steps onEnd={onClose} />
  </Dialog>
);

/** Starts with the first step at each opening. */
function Steps({ onEnd }: { onEnd: () => void }) {
  const [step, setStep] = useState(0);
  return (
    <>
      <Text look="title" accessibilityRole="header" style={styles.centred}>
        É super fácil pagar com o PIX!
      </Text>
      <Carousel
        data={PIX_STEPS}
        renderItem={({ item }) => <PaymentAboutPixItem texts={item.texts} />}
        onViewableItemsChangedCallback={({ index }) => setStep(index)}
      />
      {step === PIX_STEPS.length - 1 && <Button textOne="entendi" onPress={onEnd} style={styles.button} />}
    </>
  );
}

const PaymentAboutPixItem = ({ texts }: { texts: Texts }) => (
  <Text style={styles.centred}>
    {texts.firstTextWithoutBold}
    <Text face="montserratBold">{texts.boldText}</Text>
    {texts.finalTextWithoutBold}
    {texts.finalBoldText && <Text face="montserratBold">{texts.finalBoldText}</Text>}
  </Text>
);

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(5),
    minHeight: 44,
    marginLeft: normalizeWidPx(10),
  },
  // The button comes with the last step, and the sheet keeps its height.
  sheet: { minHeight: normalizeWidPx(200), paddingBottom: normalizeWidPx(20) },
  centred: { textAlign: 'center' },
  button: { marginHorizontal: normalizeWidPx(20) },
});
