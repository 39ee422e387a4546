import { StyleSheet, View } from 'react-native';
import { Button, Carousel, ModalWindow, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type ModalPixInfoProps = { visible: boolean; onClose: () => void };

type Step = {
  id: string;
  texts: {
    firstTextWithoutBold: string;
    boldText: string;
    finalTextWithoutBold: string;
    finalBoldText?: string;
  };
  isLastItem?: true;
};

const secondLine = (indent: number, text: string) => `\n${' '.repeat(indent)}${text}`;

/** Blanks move the second line of each centred text to where it looks right. */
const STEPS: Step[] = [
  {
    id: '1',
    texts: {
      firstTextWithoutBold: '1º passo: Copie o seu',
      boldText: ' código pix',
      finalTextWithoutBold: secondLine(14, 'aqui no Lumeco'),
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
      finalTextWithoutBold: secondLine(17, 'que você copiou aqui'),
    },
    isLastItem: true,
  },
];

/** How an order is paid with Pix, step by step. */
export const ModalPixInfo = ({ visible, onClose }: ModalPixInfoProps) => (
  <ModalWindow visible={visible} onRequestClose={onClose} onBackdropPress={onClose}>
    <View pointerEvents="box-none" style={styles.layer}>
      <View style={styles.sheet}>
        <Text face="montserratBold" accessibilityRole="header" style={styles.title}>
          É super fácil pagar com o PIX!
        </Text>
        <Carousel
          data={STEPS}
          renderItem={({ item }) => <PixInfoItem item={item} onClose={onClose} />}
          dotStyle={styles.dot}
        />
      </View>
    </View>
  </ModalWindow>
);

type PixInfoItemProps = { item: Step; onClose: () => void };

const PixInfoItem = ({ item: { texts, isLastItem }, onClose }: PixInfoItemProps) => (
  <View style={styles.step}>
    <Text look="small" style={styles.text}>
      {texts.firstTextWithoutBold}
      <Text face="montserratBold">{texts.boldText}</Text>
      {texts.finalTextWithoutBold}
      {texts.finalBoldText && <Text face="montserratBold">{texts.finalBoldText}</Text>}
    </Text>
    {isLastItem && <Button colorScheme="white" textOne="entendi" onPress={onClose} style={styles.button} />}
  </View>
);

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    paddingBottom: normalizeWidPx(16),
    borderTopLeftRadius: normalizeWidPx(40),
    borderTopRightRadius: normalizeWidPx(40),
    backgroundColor: colors.white,
  },
  title: { paddingTop: normalizeWidPx(30), textAlign: 'center' },
  step: { flex: 1, justifyContent: 'space-evenly' },
  text: { marginVertical: normalizeWidPx(16), lineHeight: normalizeWidPx(16), textAlign: 'center' },
  button: { marginHorizontal: normalizeWidPx(20), marginBottom: normalizeWidPx(16) },
  dot: {
    width: normalizeWidPx(6),
    height: normalizeWidPx(6),
    marginHorizontal: normalizeWidPx(1.5),
    backgroundColor: colors.brownGray,
  },
});
