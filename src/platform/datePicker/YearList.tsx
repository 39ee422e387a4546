/*
 * Offers the years between two bounds in a scrolling grid of four columns, and reports the pressed
 * one through onSelect. The row height is shared by the styles and by the sum that scrolls to the
 * selected year, so both have to change together.
 */
import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { colors, tipografy } from '@/config/theme';

type YearListProps = {
  first: number;
  last: number;
  selected: number;
  onSelect: (year: number) => void;
};

const COLUMNS = 4;
const ROW_HEIGHT = 44;

/** Years from the latest down, opened at the selected one: a birth date is decades away from today. */
export function YearList({ first, last, selected, onSelect }: YearListProps) {
  const list = useRef<ScrollViewInstance>(null);
  // Both bounds are included: 2020 to 2024 gives five years, from 2024 down to 2020.
  const years = Array.from({ length: last - first + 1 }, (_, index) => last - index);
  // Rows count from 0 at the top. With 2024 as the last year, 1990 is 34 places down, and 34 / 4
  // rounds down to row 8.
  const rowOfSelected = Math.floor((last - selected) / COLUMNS);

  // Scrolling waits for the layout, as the list has no height to scroll in before it. Two rows are
  // left above the selected one: row 8 gives (8 - 2) * 44 = 264, which puts it third of the six
  // visible rows.
  return (
    <ScrollView
      ref={list}
      onLayout={() => list.current?.scrollTo({ y: (rowOfSelected - 2) * ROW_HEIGHT, animated: false })}
      style={styles.list}
      contentContainerStyle={styles.years}
    >
      {years.map((year) => (
        <TouchableOpacity
          key={year}
          accessibilityRole="button"
          {...{ 'aria-pressed': year === selected }}
          onPress={() => onSelect(year)}
          style={[styles.year, year === selected && styles.selectedYear]}
        >
          <Text style={[styles.number, year === selected && styles.selectedNumber]}>{year}</Text>
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { height: ROW_HEIGHT * 6 },
  years: { flexDirection: 'row', flexWrap: 'wrap' },
  year: {
    alignItems: 'center',
    justifyContent: 'center',
    width: `${100 / COLUMNS}%`,
    height: ROW_HEIGHT,
    borderRadius: ROW_HEIGHT / 2,
  },
  selectedYear: { backgroundColor: colors.brand20 },
  number: {
    color: colors.default30,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeSubTitle,
  },
  selectedNumber: { color: colors.white, fontFamily: tipografy.fontFamilies.montserratBold },
});
