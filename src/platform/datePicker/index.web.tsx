/*
 * Shows a calendar with a header of two arrows and a title, above either the days of a month or a
 * list of years. The chosen date belongs to the parent and comes in as value; only the month on
 * view and the switch between days and years are state here. Arrows and year list both go through
 * showMonth, which keeps the view within the bounds. Only a press on a day calls onChange.
 */
import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { dayjs } from '@/config/dates';
import { Glyph } from '@/config/glyphs';
import { colors, tipografy } from '@/config/theme';
import { MonthGrid } from './MonthGrid';
import { MonthStep } from './MonthStep';
import type { DateTimePickerProps } from './types';
import { YearList } from './YearList';

/** How far the years reach where the screen sets no bounds. */
const YEARS_BACK = 120;
const YEARS_AHEAD = 10;

/** A calendar that stands in the page, as the phones' inline picker does. */
export function DateTimePicker({ value, minimumDate, maximumDate, onChange, testID }: DateTimePickerProps) {
  // Made anew from value at each render, so the mark moves only when the parent passes the new
  // date back.
  const selected = dayjs(value);
  // Without a minimum the years reach 120 back from today, and without a maximum 10 ahead.
  const earliest = dayjs(minimumDate ?? dayjs().subtract(YEARS_BACK, 'year'));
  const latest = dayjs(maximumDate ?? dayjs().add(YEARS_AHEAD, 'year'));
  // value sets the month on view only at the first render. A later change of value moves the mark
  // but not the view.
  const [month, setMonth] = useState(selected);
  const [isChoosingYear, setIsChoosingYear] = useState(false);

  // Compares whole months, so a month that is only partly within the bounds can still be shown.
  // With a maximum of 10 May 2024, going from August 2023 to the year 2024 asks for August 2024
  // and lands in May 2024.
  function showMonth(wanted: Dayjs) {
    const notTooLate = wanted.isAfter(latest, 'month') ? latest : wanted;
    setMonth(notTooLate.isBefore(earliest, 'month') ? earliest : notTooLate);
  }

  // The day of the month has to be set last. From 10 February to 31 March, setting 31 first would
  // run over the end of February into March. Setting the month first is harmless, as dayjs
  // shortens a day that the new month lacks.
  function handleSelect(day: Dayjs) {
    // The time of day stays, as on the phones' pickers.
    onChange({ type: 'set' }, selected.year(day.year()).month(day.month()).date(day.date()).toDate());
  }

  return (
    <View testID={testID}>
      <View style={styles.header}>
        <MonthStep
          direction="left"
          disabled={!month.isAfter(earliest, 'month')}
          onPress={() => showMonth(month.subtract(1, 'month'))}
        />
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={`${month.format('MMMM [de] YYYY')}, escolher o ano`}
          aria-expanded={isChoosingYear}
          onPress={() => setIsChoosingYear(!isChoosingYear)}
          style={styles.title}
        >
          <Text style={styles.month}>{month.format('MMMM [de] YYYY')}</Text>
          <Glyph name={isChoosingYear ? 'arrow-drop-up' : 'arrow-drop-down'} size={24} color={colors.brand20} />
        </TouchableOpacity>
        <MonthStep
          direction="right"
          disabled={!month.isBefore(latest, 'month')}
          onPress={() => showMonth(month.add(1, 'month'))}
        />
      </View>
      {isChoosingYear ? (
        <YearList
          first={earliest.year()}
          last={latest.year()}
          selected={month.year()}
          onSelect={(year) => {
            // The year keeps the month on view, unless showMonth has to pull it back to a bound.
            showMonth(month.year(year));
            setIsChoosingYear(false);
          }}
        />
      ) : (
        <MonthGrid
          month={month}
          selected={selected}
          isOffered={(day) => !day.isBefore(earliest, 'day') && !day.isAfter(latest, 'day')}
          onSelect={handleSelect}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  title: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 8 },
  month: {
    color: colors.brand20,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeTitle01,
  },
});
