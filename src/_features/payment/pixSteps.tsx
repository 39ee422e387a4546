import { Platform } from 'react-native';
import { Text, type TextProps } from '@/_components';

type Texts = {
  firstTextWithoutBold: string;
  boldText: string;
  finalTextWithoutBold: string;
  finalBoldText?: string;
};

/** Blanks move the second line of a centred text to where it looks right. */
const secondLine = (blanks: number, text: string) => `\n${' '.repeat(blanks)}${text}`;
const isAndroid = Platform.OS === 'android';

/** How an order is paid with Pix. */
export const PIX_STEPS: { id: string; texts: Texts }[] = [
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

export const PixStepText = ({ texts, ...text }: TextProps & { texts: Texts }) => (
  <Text {...text}>
    {texts.firstTextWithoutBold}
    <Text face="montserratBold">{texts.boldText}</Text>
    {texts.finalTextWithoutBold}
    {texts.finalBoldText && <Text face="montserratBold">{texts.finalBoldText}</Text>}
  </Text>
);
