import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeWidPx } from '@/config/theme';
import { Path, Svg } from '@/platform/drawing';
import { Text } from '../text';

type TagProps = {
  size: 'big' | 'small';
  style?: StyleProp<ViewStyle>;
  children: string;
};

/** The pink price tag that carries a discount. */
export function Tag({ size, style, children }: TagProps) {
  return (
    <View style={[styles.tag, styles[size], style]}>
      <Svg
        viewBox="0 0 45 30"
        width={normalizeWidPx(size === 'big' ? 40 : 32)}
        height={normalizeWidPx(size === 'big' ? 30 : 24)}
        style={styles.shape}
      >
        <Path
          d="M15.2 1.6 1.3 13.1a2.5 2.5 0 0 0 0 3.8L15.2 28.4c1 .9 2.4 1.6 3.8 1.6h21.7c2.4 0 4.3-1.9 4.3-4.3V4.3C45 1.9 43.1 0 40.7 0H19c-1.4 0-2.8.7-3.8 1.6z"
          fill="#E0457B"
        />
      </Svg>
      <Text
        face="montserratBoldItalic"
        size={size === 'big' ? 'sizeMiniBody' : 'sizeMini'}
        color="white"
        numberOfLines={1}
        style={[styles.text, size === 'small' && styles.smallText]}
      >
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { alignItems: 'center', justifyContent: 'center' },
  big: { width: normalizeWidPx(40), height: normalizeWidPx(30) },
  // The small shape is narrower than its box: the padding keeps the text within the shape.
  small: { width: normalizeWidPx(36), height: normalizeWidPx(24), paddingRight: normalizeWidPx(4) },
  shape: { position: 'absolute', top: 0, left: 0 },
  text: { paddingLeft: normalizeWidPx(3.5) },
  // The small tag has no room for a padding.
  smallText: { paddingLeft: 0 },
});
