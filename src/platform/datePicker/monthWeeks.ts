import type { Dayjs } from 'dayjs';

/** The days of a month in weeks from Sunday to Saturday; days of the neighbouring months stay empty. */
export function monthWeeks(month: Dayjs): (Dayjs | null)[][] {
  const first = month.startOf('month');
  const days: (Dayjs | null)[] = Array.from({ length: first.day() }, () => null);
  for (let day = 0; day < month.daysInMonth(); day++) {
    days.push(first.add(day, 'day'));
  }
  while (days.length % 7 !== 0) {
    days.push(null);
  }
  return Array.from({ length: days.length / 7 }, (_, week) => days.slice(week * 7, week * 7 + 7));
}
