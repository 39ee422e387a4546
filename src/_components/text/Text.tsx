import { type ComponentProps, createContext, use } from 'react';
import { Platform, StyleSheet, Text as ToolkitText } from 'react-native';
import { type ColorName, colors, tipografy } from '@/config/theme';

type TextFace = keyof typeof tipografy.fontFamilies;
export type TextSize = Extract<keyof typeof tipografy, `size${string}`>;

/** Above and below a text, Android leaves room for letters that are taller than any in Portuguese. */
const closeFitting = Platform.OS === 'android' && { includeFontPadding: false };

const look = (face: TextFace, size: TextSize, color: ColorName) => ({
  ...closeFitting,
  fontFamily: tipografy.fontFamilies[face],
  fontSize: tipografy[size],
  color: colors[color],
});

const looks = StyleSheet.create({
  /** The heading of a screen, a dialog or a section. */
  title: look('montserratBold', 'sizeTitle02', 'newBrand'),
  /** The heading of a block inside a card, an order or a payment. */
  section: look('montserratBold', 'sizeTitle01', 'newBrand'),
  /** What a card or a row is about: a place, a street, a product. */
  name: look('montserratSemiBold', 'sizeSubTitle', 'defaultGray50'),
  /** Running text. */
  text: look('montserratRegular', 'sizeSubTitle', 'defaultGray70'),
  /** Details and explanations beside something larger. */
  small: look('montserratRegular', 'sizeMiniBody', 'defaultGray70'),
  /** Over and under a field, on a tag. */
  label: look('montserratMedium', 'sizeMiniBody', 'defaultGray70'),
  /** Under the pictures of a grid. */
  tiny: look('montserratMedium', 'sizeSuperMini', 'default30'),
});

export type TextLook = keyof typeof looks;

export type TextProps = ComponentProps<typeof ToolkitText> & {
  /** `text` when left out. */
  look?: TextLook;
  /** These three change one thing about the look, by its name in the theme. */
  face?: TextFace;
  size?: TextSize;
  color?: ColorName;
};

const InsideText = createContext(false);

/**
 * Every text of the app. Choose the look that says what the text is, and change single things by their theme names;
 * `style` is for layout (margins, alignment, line height). A text inside a text changes only what it names:
 *
 *     <Text look="title">Meus cupons</Text>
 *     <Text look="small" color="newBrandRed">Vence <Text face="montserratBold">hoje</Text></Text>
 */
export function Text({ look, face, size, color, style, children, ...rest }: TextProps) {
  const isInside = use(InsideText);
  const base = look ?? (isInside ? undefined : 'text');
  const isPlain = isInside || typeof children === 'string' || typeof children === 'number';
  return (
    <ToolkitText
      // The lines of the app are laid out to the point: none follows the phone's font size.
      allowFontScaling={false}
      {...rest}
      style={[
        base && looks[base],
        face && { fontFamily: tipografy.fontFamilies[face] },
        size && { fontSize: tipografy[size] },
        color && { color: colors[color] },
        style,
      ]}
    >
      {isPlain ? children : <InsideText value={true}>{children}</InsideText>}
    </ToolkitText>
  );
}
