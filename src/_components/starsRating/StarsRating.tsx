/*
 * Shows a score as a row of five stars, and makes buttons of them when there is a press handler.
 * The score is first cut into star states, which pick icon and colour from one table; both forms
 * of the row share these, the size and the spacing. Nothing is kept between renders, so after a
 * press the stars change only if the parent passes a new score.
 */
import { StyleSheet, View } from 'react-native';
import { colors, normalizeWidPx } from '@/config/theme';
import { ButtonIcon } from '../buttonIcon';
import { Icon, type IconName } from '../icon';
import { makeStarsValues, type StarStatus, spokenScore } from './stars';

type StarsRatingProps = {
  /** From 0 to 5. */
  starsFilled?: number;
  /** Runs with the value of the pressed star. Without it the stars only show the score. */
  onPress?: (value: number) => void;
  /** In design units. */
  starSize?: number;
  /**
   * Left out or 0, it becomes a tenth of `starSize`: 2.2 for the default of 22.
   */
  marginHorizontal?: number;
};

/**
 * An empty star is the filled icon in another colour.
 */
const looks: Record<StarStatus, { icon: IconName; iconColor: string }> = {
  filled: { icon: 'star', iconColor: colors.newBrandDarkYellow },
  half: { icon: 'star-half', iconColor: colors.newBrandDarkYellow },
  empty: { icon: 'star', iconColor: colors.defaultGray90 },
};

export function StarsRating({ starsFilled, onPress, starSize = 22, marginHorizontal }: StarsRatingProps) {
  const iconSize = normalizeWidPx(starSize);
  const spacing = { marginHorizontal: marginHorizontal || starSize / 10 };
  const stars = makeStarsValues(starsFilled);

  // One image for a screen reader, which hears the whole score once instead of five icons.
  if (!onPress) {
    return (
      <View accessible role="img" aria-label={spokenScore(starsFilled)} style={styles.row}>
        {stars.map(({ value, status }) => (
          <Icon key={value} name={looks[status].icon} color={looks[status].iconColor} size={iconSize} style={spacing} />
        ))}
      </View>
    );
  }
  // The slop brings an icon up to 44 in height: one of 22 gets 11 above and 11 below. The sides
  // get none, as there the neighbouring stars begin.
  return (
    <View style={styles.row}>
      {stars.map(({ value, status }) => (
        <ButtonIcon
          key={value}
          {...looks[status]}
          iconSize={iconSize}
          aria-label={value === 1 ? '1 estrela' : `${value} estrelas`}
          hitSlop={{ top: (44 - iconSize) / 2, bottom: (44 - iconSize) / 2 }}
          onPress={() => onPress(value)}
          style={spacing}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
