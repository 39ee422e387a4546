import { StyleSheet, View } from 'react-native';
import { Button, Loader } from '@/_components';
import { normalizeWidPx } from '@/config/theme';
import { useAppSelector } from '@/store';

type MorePlacesProps = { onLoadPress: () => void };

/** The list's end while there is more of it. Pages load by themselves: the button is met only after one did not arrive. */
export function MorePlaces({ onLoadPress }: MorePlacesProps) {
  const isLoading = useAppSelector(({ places }) => places.placesLoading);
  const mayHaveMore = useAppSelector(({ places }) => places.shouldNotFetchMorePlaces && places.placesList.length > 0);
  if (!isLoading && !mayHaveMore) return null;
  return (
    <View style={styles.area}>
      {isLoading ? <Loader /> : <Button colorScheme="white" textOne="carregar mais" onPress={onLoadPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { justifyContent: 'center', height: normalizeWidPx(80), paddingHorizontal: normalizeWidPx(60) },
});
