import { StyleSheet, View } from 'react-native';
import { makeStarsValues, type StarStatus, spokenScore } from '@/_components/starsRating/stars';
import { Text } from '@/_components/text';
import { Glyph } from '@/config/glyphs';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import { numberLabel } from '@/helpers';

type AvaliacaoNotaProps = {
  /** From 0 to 5. */
  nota?: number | string;
  /** The number and one star. */
  minimal?: boolean;
  big?: boolean;
  /** Number and stars side by side. */
  isHorizontal?: boolean;
};

const glyphs: Record<StarStatus, 'star' | 'star-half' | 'star-border'> = {
  filled: 'star',
  half: 'star-half',
  empty: 'star-border',
};

export function AvaliacaoNota({ nota, minimal = false, big = false, isHorizontal = false }: AvaliacaoNotaProps) {
  const score = Number.parseFloat(String(nota));
  const spoken = spokenScore(score);
  const label = numberLabel(score);
  const number = label && (
    <Text look="name" size={big && !minimal ? 'sizeBig' : undefined} color="gold" style={styles.number}>
      {label}
    </Text>
  );

  if (minimal) {
    return (
      <View accessible role="img" aria-label={spoken} style={styles.row}>
        {number}
        <Glyph name="star" size={tipografy.sizeTitle01} color={colors.gold} />
      </View>
    );
  }
  return (
    <View accessible role="img" aria-label={spoken} style={[styles.centred, isHorizontal && styles.row]}>
      {number}
      <View style={styles.row}>
        {makeStarsValues(score).map(({ value, status }) => (
          <Glyph
            key={value}
            name={glyphs[status]}
            size={big ? normalizeWidPx(30) : tipografy.sizeTitle01}
            color={colors.gold}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  number: { marginRight: normalizeWidPx(6) },
});
