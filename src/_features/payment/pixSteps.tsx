import { Platform } from 'react-native';
import { Text, type TextProps } from '@/_components';

type Texts = {
  firstTextWithoutBold: string;
  boldText: string;
  finalTextWithoutBold: string;
  finalBoldText?: string;
};

type Step = { id: string; texts: Texts };

/** How an order is paid with Pix. Blanks move the second line of each centred text to where it looks right. */
function stepsWith(...blanks: [number, number, number, number]): Step[] {
  const secondLine = (step: number, text: string) => `\n${' '.repeat(blanks[step - 1]!)}${text}`;
  return [
    {
      id: '1',
      texts: {
        firstTextWithoutBold: '1º passo: Copie o seu',
        boldText: ' código pix',
        finalTextWithoutBold: secondLine(1, 'aqui no Lumeco'),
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
        finalTextWithoutBold: secondLine(3, 'lá existe uma aba'),
        finalBoldText: ' "Pagar"',
      },
    },
    {
      id: '4',
      texts: {
        firstTextWithoutBold: ' 4º passo: Agora é só colocar o',
        boldText: ' código',
        finalTextWithoutBold: secondLine(4, 'que você copiou aqui'),
      },
    },
  ];
}

/** While the person chooses how to pay. */
export const PIX_STEPS = Platform.OS === 'android' ? stepsWith(15, 2, 4, 18) : stepsWith(0, 2, 4, 1);
/** Beside the ways to pay that a place takes. */
export const PLACE_PIX_STEPS = stepsWith(14, 2, 4, 17);

export const PixStepText = ({ texts, ...text }: TextProps & { texts: Texts }) => (
  <Text {...text}>
    {texts.firstTextWithoutBold}
    <Text face="montserratBold">{texts.boldText}</Text>
    {texts.finalTextWithoutBold}
    {texts.finalBoldText && <Text face="montserratBold">{texts.finalBoldText}</Text>}
  </Text>
);
