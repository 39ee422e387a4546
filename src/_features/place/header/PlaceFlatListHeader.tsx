import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { PlaceRecord, ProductCategory } from '@/records';
import { FidelityCardBanner } from './FidelityCardBanner';
import { PlaceCard } from './PlaceCard';
import { PlaceInfoButton } from './PlaceInfoButton';

type PlaceFlatListHeaderProps = {
  place: PlaceRecord;
  showPlaceInfoButton: boolean;
  /** A food menu with so many categories that their own screen is worth a button. */
  isCategoryButtonVisible?: boolean;
  /** Opens a category of a food menu, or its top level. */
  handleCategoryPress?: (category?: ProductCategory) => void;
};

/** The top of every place's profile. What lies above the card lets the cover show through. */
export function PlaceFlatListHeader({
  place,
  showPlaceInfoButton,
  isCategoryButtonVisible = false,
  handleCategoryPress,
}: PlaceFlatListHeaderProps) {
  const { qtOrdersToReward, rewardValue } = place.fidelityCard ?? {};
  return (
    <View>
      {showPlaceInfoButton && <PlaceInfoButton place={place} positionAbsolute />}
      <PlaceCard place={place} />
      <View style={styles.body}>
        {Boolean(qtOrdersToReward && rewardValue) && (
          <FidelityCardBanner qtOrdersToReward={qtOrdersToReward!} rewardValue={rewardValue!} style={styles.fidelity} />
        )}
        {isCategoryButtonVisible && handleCategoryPress && (
          <Button
            textOne="Categorias"
            leftIcon={<Icon name="filter-list" color={colors.white} />}
            onPress={() => handleCategoryPress()}
            style={styles.categories}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { backgroundColor: colors.white },
  fidelity: { margin: normalizeWidPx(16) },
  categories: {
    alignSelf: 'flex-end',
    height: 44,
    marginTop: normalizeWidPx(12),
    marginRight: normalizeWidPx(16),
    paddingHorizontal: normalizeWidPx(8),
  },
});
