/*
 * Draws one month as a grid: a row of weekday letters, then a row for each week that monthWeeks
 * makes. It keeps no state of its own: the shown month, the chosen day and the rule for which days
 * may be pressed come from the parent, and a press goes back through onSelect. The chosen day is
 * marked only while its own month is shown, since the comparison includes month and year.
 */
import type { Dayjs } from 'dayjs';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { colors, tipografy } from '@/config/theme';
import { monthWeeks } from './monthWeeks';

/**
 * month may be any moment within the month, as monthWeeks starts from its first day. selected may
 * lie in another month; then no day is marked.
 */
type MonthGridProps = {
  month: Dayjs;
  selected: Dayjs;
  isOffered: (day: Dayjs) => boolean;
  onSelect: (day: Dayjs) => void;
};

/**
 * Sunday comes first, to match the order of monthWeeks. Letters repeat, so the index has to be the
 * key.
 */
const WEEKDAYS = ['D', 'S', 'T', 'Q', 'Q', 'S', 'S'];

export function MonthGrid({ month, selected, isOffered, onSelect }: MonthGridProps) {
  return (
    <View>
      <View aria-hidden style={styles.week}>
        {WEEKDAYS.map((weekday, index) => (
          <Text key={index} style={[styles.cell, styles.weekday]}>
            {weekday}
          </Text>
        ))}
      </View>
      {monthWeeks(month).map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((day, weekday) => {
            // An empty place still needs a cell, because the cells of a row share its width
            // equally. In a month that starts on a Wednesday, three empty cells push day 1 into
            // the fourth column; without them it would stand under Sunday.
            if (!day) {
              return <View key={weekday} style={styles.cell} />;
            }
            // Compares by calendar day, since selected carries a time of day and the grid's days
            // begin at midnight.
            const isSelected = day.isSame(selected, 'day');
            return (
              <TouchableOpacity
                key={weekday}
                accessibilityRole="button"
                accessibilityLabel={day.format('D [de] MMMM [de] YYYY')}
                {...{ 'aria-pressed': isSelected }}
                disabled={!isOffered(day)}
                onPress={() => onSelect(day)}
                style={styles.cell}
              >
                <View style={[styles.day, isSelected && styles.selectedDay]}>
                  <Text
                    style={[styles.number, !isOffered(day) && styles.notOffered, isSelected && styles.selectedNumber]}
                  >
                    {day.date()}
                  </Text>
                </View>
              </TouchableOpacity>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  weekday: {
    minHeight: 24,
    color: colors.defaultGray20,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
    fontSize: tipografy.sizeMini,
    textAlign: 'center',
  },
  day: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: 20 },
  selectedDay: { backgroundColor: colors.brand20 },
  number: {
    color: colors.default30,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeSubTitle,
  },
  notOffered: { color: colors.defaultGray10 },
  selectedNumber: { color: colors.white, fontFamily: tipografy.fontFamilies.montserratBold },
});
