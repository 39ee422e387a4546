import { Image } from 'expo-image';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';
import type { PlaceRecord } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';

type PlaceListaItemProps = { place: PlaceRecord; onPress: (place: PlaceRecord) => void };

export function PlaceListaItem({ place, onPress }: PlaceListaItemProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={place.isEmBreve}
      onPress={() => onPress(place)}
      style={styles.tile}
    >
      <Image source={AvatarPlaceThumb(place.avatar?.publicId, place.avatar?.version)} style={styles.picture} />
      <Text numberOfLines={2} style={styles.name}>
        {place.nomeExibicao}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, alignItems: 'center', margin: normalizeWidPx(4) },
  picture: { width: normalizeWidPx(100), height: normalizeWidPx(100), borderRadius: normalizeWidPx(50) },
  name: {
    height: normalizeWidPx(33),
    textAlign: 'center',
    fontSize: tipografy.sizeMini,
    fontFamily: tipografy.fontFamilies.montserratMedium,
  },
});
