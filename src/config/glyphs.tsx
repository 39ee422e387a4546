import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { GLYPHS, type GlyphName, type IconSet } from './glyphCodes';

type GlyphProps<S extends IconSet> = Omit<TextProps, 'children'> & {
  set?: S;
  name: GlyphName<S>;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
};

/** Only a drawing. Screens take the kit's `Icon`, which can be a button too. */
export const Glyph = <S extends IconSet = 'material'>({ set, name, size, color, style, ...rest }: GlyphProps<S>) => (
  <Text
    allowFontScaling={false}
    selectable={false}
    {...rest}
    style={[{ fontSize: size, color }, style, styles[set ?? 'material']]}
  >
    {String.fromCodePoint((GLYPHS[set ?? 'material'] as Record<GlyphName<S>, number>)[name])}
  </Text>
);

const styles = StyleSheet.create({
  material: { fontFamily: 'material', fontWeight: 'normal', fontStyle: 'normal' },
  fontAwesome: { fontFamily: 'fontAwesome', fontWeight: 'normal', fontStyle: 'normal' },
});
