import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';

type PlaceInfoButtonProps = {
  place: PlaceRecord;
  /** Lies over what follows it. */
  positionAbsolute?: boolean;
};

/** A place's name and what it says of itself; leads to everything else about it. */
export function PlaceInfoButton({ place, positionAbsolute = false }: PlaceInfoButtonProps) {
  const description = place.descricao?.trim();
  return (
    <Touchable
      activeOpacity={1}
      onPress={() => navigate(Routes.placeInfo, { place })}
      style={[styles.bar, positionAbsolute && styles.absolute]}
    >
      <Text numberOfLines={description ? 1 : 2} face="montserratBold" size="sizeMiddleBig" color="white">
        {place.nomeExibicao}
      </Text>
      {description && (
        <View style={styles.row}>
          <Icon name="info-outline" size={normalizeWidPx(16)} color={colors.white} />
          <Text look="small" color="white" numberOfLines={2} style={styles.description}>
            {description}
          </Text>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: normalizeWidPx(4),
    width: '100%',
    minHeight: 44,
    paddingHorizontal: PAGE_EDGE,
    paddingBottom: normalizeWidPx(12),
    backgroundColor: colors.newBrand,
  },
  absolute: { position: 'absolute', top: 0, zIndex: 1 },
  row: { flexDirection: 'row', gap: normalizeWidPx(6) },
  description: { flexShrink: 1 },
});
