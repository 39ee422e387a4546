import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { numberLabel } from '@/helpers';
import { ButtonIcon } from '../buttonIcon';
import type { IconName } from '../icon';
import { makeStarsValues, type StarStatus } from './makeStarsValues';

export type StarsRatingProps = {
  /** From 0 to 5. */
  starsFilled?: number;
  /** Runs with the value of the pressed star. Without it the stars only show the score. */
  onPress?: (value: number) => void;
  /** In design units. */
  starSize?: number;
  marginHorizontal?: number;
};

const stars: Record<StarStatus, { icon: IconName; iconColor: string }> = {
  filled: { icon: 'star', iconColor: colors.newBrandDarkYellow },
  half: { icon: 'star-half', iconColor: colors.newBrandDarkYellow },
  empty: { icon: 'star', iconColor: colors.defaultGray90 },
};

export function StarsRating({ starsFilled, onPress, starSize = 22, marginHorizontal }: StarsRatingProps) {
  const iconSize = normalizeWidPx(starSize);
  const score = onPress ? {} : { role: 'img' as const, 'aria-label': `Nota ${numberLabel(starsFilled ?? 0)} de 5` };

  return (
    <View accessible={!onPress} {...score} style={styles.row}>
      {makeStarsValues(starsFilled).map(({ value, status }) => (
        <ButtonIcon
          key={value}
          {...stars[status]}
          iconSize={iconSize}
          aria-label={value === 1 ? '1 estrela' : `${value} estrelas`}
          disabled={!onPress}
          hitSlop={{ top: (44 - iconSize) / 2, bottom: (44 - iconSize) / 2 }}
          onPress={() => onPress?.(value)}
          style={{ marginHorizontal: marginHorizontal || starSize / 10 }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
