import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components/text';
import { Touchable } from '@/_components/touchable';
import { normalizeWidPx } from '@/config/theme';
import { legacyTheme } from './theme';

type RoundedNumbersEvaluationProps = {
  /** Only its last member counts, as the highest score: the scale always starts at 0. */
  numberScale: readonly number[];
  onPress: (score: number) => void;
};

export function RoundedNumbersEvaluation({ numberScale, onPress }: RoundedNumbersEvaluationProps) {
  const [scores] = useState(() => scoresUpTo(numberScale.at(-1)));
  const [selected, setSelected] = useState<number>();

  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {scores.map((score) => {
        const isSelected = score === selected;
        return (
          <Touchable
            key={score}
            accessibilityRole="radio"
            aria-label={String(score)}
            aria-checked={isSelected}
            activeOpacity={0.2}
            onPress={() => {
              onPress(score);
              setSelected(score);
            }}
            style={[styles.circle, isSelected && styles.selectedCircle]}
          >
            <Text size="sizeMiniBig" color={isSelected ? 'white' : undefined} style={!isSelected && styles.number}>
              {score}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

function scoresUpTo(highest = -1): number[] {
  return Number.isInteger(highest) && highest >= 0 ? Array.from({ length: highest + 1 }, (_, score) => score) : [];
}

const { colors } = legacyTheme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(50),
    height: normalizeWidPx(50),
    marginRight: normalizeWidPx(4),
    borderWidth: 1,
    borderColor: colors.lightVioletTwo,
    borderRadius: normalizeWidPx(25),
    backgroundColor: colors.white,
  },
  selectedCircle: { backgroundColor: colors.Brand },
  number: { color: colors.Brand },
});
