import type { Dayjs, ManipulateType } from 'dayjs';
import { dayjs } from '@/config/dates';

type DateValue = string | number | Date | Dayjs;

/** "hoje às 14:30", "05 NOV" or "05 NOV 2022". */
export function humanizeDate(date: DateValue): string {
  const day = dayjs(date).tz();
  const today = dayjs().tz();
  if (day.format('YYYY-MM-DD') === today.format('YYYY-MM-DD')) return `hoje às ${day.format('HH:mm')}`;
  return day.format(day.year() === today.year() ? 'DD MMM' : 'DD MMM YYYY').toUpperCase();
}

/** "segunda-feira, 14:30"; after more than five days "05/01 14:30", from an earlier year "05/01/26 14:30". */
export function humanizeOrderDate(date: DateValue): string {
  const day = dayjs(date).tz();
  const now = dayjs().tz();
  if (day.year() < now.year()) return day.format('DD/MM/YY HH:mm');
  return day.format(now.diff(day, 'day') > 5 ? 'DD/MM HH:mm' : 'dddd, HH:mm');
}

/** "sexta-feira, 5 janeiro 2024, 09:07" */
export const dateTimeFormat = (date: DateValue): string => dayjs(date).tz().format('dddd, D MMMM YYYY, HH:mm');

const UNITS: [unit: ManipulateType, name: string, plural: string][] = [
  ['year', 'ano', 's'],
  ['month', 'mes', 'es'],
  ['day', 'dia', 's'],
  ['hour', 'hora', 's'],
  ['minute', 'minuto', 's'],
];

/**
 * The time between two dates in its largest unit, and in the next one too when asked for: " 2 anos e 3 meses",
 * "7 minutos". From one hour up the text begins with a blank.
 */
export function duration(from: DateValue, to: DateValue, withSecondUnit = false): string {
  const start = dayjs(from).tz();
  const end = dayjs(to).tz();
  const [earlier, later] = start.isAfter(end) ? [end, start] : [start, end];
  // In steps of the calendar: a month is as long as the month that passes.
  let reached = earlier;
  const parts = UNITS.map(([unit, name, plural]) => {
    const count = later.diff(reached, unit);
    reached = reached.add(count, unit);
    return count > 0 ? `${count} ${name}${count > 1 ? plural : ''}` : '';
  });
  const largest = parts.findIndex(Boolean);
  if (largest === -1) return 'poucos segundos';
  if (largest === UNITS.length - 1) return `${parts[largest]}`;
  const second = withSecondUnit && parts[largest + 1];
  return ` ${parts[largest]}${second ? ` e ${second}` : ''}`;
}

/** `duration` between a date and now. */
export const fromNow = (date: DateValue, withSecondUnit = false): string => duration(date, new Date(), withSecondUnit);

const PATTERNS = {
  'dd/MM/yyyy': 'DD/MM/YYYY',
  'dd/MM/yy': 'DD/MM/YY',
  'dd/MM': 'DD/MM',
  /** Of the 12-hour clock. */
  'hh:mm': 'hh:mm',
  /** The time as people read it. */
  p: 'HH:mm',
} as const;

export const format = (date: DateValue, pattern: keyof typeof PATTERNS): string =>
  dayjs(date).tz().format(PATTERNS[pattern]);
