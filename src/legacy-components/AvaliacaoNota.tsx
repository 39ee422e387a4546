import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, Text, View } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { numberLabel } from '@/helpers';

type AvaliacaoNotaProps = {
  /** From 0 to 5. */
  nota?: number | string | null;
  /** The number and one star. */
  minimal?: boolean;
  big?: boolean;
  /** Number and stars side by side. */
  isHorizontal?: boolean;
};

const STARS = [1, 2, 3, 4, 5];

export function AvaliacaoNota({ nota, minimal = false, big = false, isHorizontal = false }: AvaliacaoNotaProps) {
  const score = Number.parseFloat(String(nota));
  const label = numberLabel(score);
  const spoken = label === null ? 'Sem avaliação' : `Nota ${label} de 5`;
  const number = <Text style={[styles.number, big && !minimal && styles.bigNumber]}>{label}</Text>;

  if (minimal) {
    return (
      <View accessible accessibilityRole="image" accessibilityLabel={spoken} style={styles.row}>
        {number}
        <MaterialIcons name="star" size={tipografy.sizeTitle01} color={colors.gold} />
      </View>
    );
  }
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={spoken}
      style={[styles.centred, isHorizontal && styles.row]}
    >
      {number}
      <View style={styles.row}>
        {STARS.map((star) => (
          <MaterialIcons
            key={star}
            name={starName(star, score)}
            size={big ? normalizeWidPx(30) : tipografy.sizeTitle01}
            color={colors.gold}
          />
        ))}
      </View>
    </View>
  );
}

function starName(star: number, score: number) {
  if (score >= star) {
    return 'star';
  }
  return score > star - 1 ? 'star-half' : 'star-border';
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  number: {
    marginRight: normalizeWidPx(6),
    color: colors.gold,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
    fontSize: tipografy.sizeSubTitle,
  },
  bigNumber: { fontSize: tipografy.sizeBig },
});
