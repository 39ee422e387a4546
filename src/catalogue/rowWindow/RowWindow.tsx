import { memo, type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlaceRecord } from '@/records';
import { COLUMNS, ROW_HEIGHT, ROW_MARGIN } from '../places/measures';
import { FIRST_TOP, fillSpots, firstSpots, rowAtTop } from './spots';

export type RowWindowHandle = { follow: (scrolledPast: number) => void };

type RenderTile = (place: PlaceRecord, index: number) => ReactElement;

type RowWindowProps = { ref: Ref<RowWindowHandle>; places: PlaceRecord[]; renderTile: RenderTile };

/**
 * Draws the rows around the screen and leaves room for the others. Every row is as high as the next, so that nothing has to
 * be measured.
 */
export function RowWindow({ ref, places, renderTile }: RowWindowProps) {
  const [spots, setSpots] = useState(firstSpots);
  const top = useRef(FIRST_TOP);
  const frame = useRef(0);
  const rows = Math.ceil(places.length / COLUMNS);

  const fill = () => {
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(() => setSpots((shown) => fillSpots(shown, top.current, rows)));
  };
  useImperativeHandle(ref, () => ({
    follow(scrolledPast) {
      const next = rowAtTop(scrolledPast);
      if (next === top.current) return;
      top.current = next;
      fill();
    },
  }));
  // Until a step changes nothing.
  useEffect(() => {
    fill();
    return () => cancelAnimationFrame(frame.current);
  }, [spots, rows]);

  return (
    <View style={{ height: rows * ROW_HEIGHT }}>
      {spots.map((row, spot) => {
        const [left, middle, right] = places.slice(row * COLUMNS, (row + 1) * COLUMNS);
        return left && <Row key={spot} row={row} left={left} middle={middle} right={right} renderTile={renderTile} />;
      })}
    </View>
  );
}

type RowProps = {
  row: number;
  left: PlaceRecord;
  middle?: PlaceRecord;
  right?: PlaceRecord;
  renderTile: RenderTile;
};

/** Only a row that got other places is drawn again. */
const Row = memo(({ row, left, middle, right, renderTile }: RowProps) => (
  <View style={[styles.row, { transform: [{ translateY: row * ROW_HEIGHT }] }]}>
    {renderTile(left, row * COLUMNS)}
    {middle && renderTile(middle, row * COLUMNS + 1)}
    {right && renderTile(right, row * COLUMNS + 2)}
  </View>
));

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0,
    right: ROW_MARGIN,
    left: ROW_MARGIN,
    flexDirection: 'row',
    height: ROW_HEIGHT,
  },
});
