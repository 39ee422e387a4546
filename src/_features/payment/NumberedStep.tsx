import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { type ColorName, colors, normalizeWidPx } from '@/config/theme';

type NumberedStepProps = { number: number; color?: ColorName; circleColor?: ColorName; children: string };

/** One line of an instruction, behind its number in a circle. */
export const NumberedStep = ({ number, color = 'white', circleColor = 'newBrand', children }: NumberedStepProps) => (
  <View style={styles.step}>
    <View style={[styles.circle, { backgroundColor: colors[circleColor] }]}>
      <Text face="montserratBold" color={color}>
        {number}
      </Text>
    </View>
    <Text style={styles.text}>{children}</Text>
  </View>
);

const SIZE = normalizeWidPx(28);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12), minHeight: normalizeWidPx(40) },
  circle: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  text: { flex: 1 },
});
