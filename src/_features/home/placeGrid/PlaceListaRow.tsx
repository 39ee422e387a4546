import { StyleSheet, View } from 'react-native';
import type { PlaceRecord } from '@/records';
import type { PlaceRow } from './gridRows';
import { COLUMNS, ROW_MARGIN } from './measures';
import { PlaceListaItem } from './PlaceListaItem';

type PlaceListaRowProps = {
  row: PlaceRow;
  /** Indices count from 0, over the whole grid. */
  onPlacePress: (place: PlaceRecord, index: number) => void;
  isListaPersonalizada: boolean;
  isFavoritoItem: boolean;
};

export function PlaceListaRow({ row, onPlacePress, ...item }: PlaceListaRowProps) {
  return (
    <View style={styles.row}>
      {/* By column, not by place: the list fills rows that left the screen with new places. */}
      {COLUMNS.map((column) => {
        const place = row.places[column];
        if (!place) return null;
        return (
          <PlaceListaItem
            key={column}
            place={place}
            onPress={(pressed) => onPlacePress(pressed, row.firstIndex + column)}
            styleContainerPlace={styles.tile}
            {...item}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: ROW_MARGIN },
  tile: { width: `${100 / COLUMNS.length}%` },
});
