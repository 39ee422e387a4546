import { FlashList } from '@shopify/flash-list';
import type { PlaceRecord } from '@/records';
import { PlaceListaItem } from './PlaceListaItem';

type PlaceListaProps = {
  places: PlaceRecord[];
  onPlacePress: (place: PlaceRecord, positionInList: number) => void;
  carregarMaisPlaces?: () => void;
};

export function PlaceLista({ places, onPlacePress, carregarMaisPlaces }: PlaceListaProps) {
  return (
    <FlashList
      data={places}
      numColumns={3}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item, index }) => (
        <PlaceListaItem place={item} onPress={(place) => onPlacePress(place, index + 1)} />
      )}
      onEndReached={carregarMaisPlaces}
      onEndReachedThreshold={0.3}
    />
  );
}
