import type { PlaceOpeningDay, ScheduledDeliverySlot, WorkSchedules } from '../../src/records/place';
import { clockText, HOUR, localDayStart, localTime, MONTHS, SHORT_WEEKDAYS, timeAt, WEEKDAYS } from '../server/time.ts';
import type { StoredPlace } from './town.ts';

type Hours = [from: number, to: number];

/** The hours of today as they must be for a place that is open, or closed, at this moment. */
function hoursToday({ isAberto, serverOnly: { openingHours } }: StoredPlace, now: number): Hours | undefined {
  const { weekday, hour } = localTime(now);
  const usual = openingHours[weekday];
  if (isAberto)
    return usual ? [Math.min(usual[0], hour), Math.max(usual[1], hour + 1)] : [hour, Math.min(24, hour + 3)];
  return usual && hour >= usual[0] && hour < usual[1] ? undefined : usual;
}

/** The week as people read it, from Monday on; a place may have no opening hours on record. */
export function openingDays(place: StoredPlace, now = Date.now()): PlaceOpeningDay[] {
  const { openingHours } = place.serverOnly;
  if (Object.keys(openingHours).length === 0) return [];
  const today = localTime(now).weekday;
  return [1, 2, 3, 4, 5, 6, 0].flatMap((weekday) => {
    const hours = weekday === today ? hoursToday(place, now) : openingHours[weekday];
    if (!hours) return [];
    const [from, to] = hours;
    return { day: WEEKDAYS[weekday] as string, schedules: [{ from: clockText(from), to: clockText(to % 24) }] };
  });
}

/** "23:00", or "" for a place that is closed or never said. */
export function closingTime(place: StoredPlace, now = Date.now()): string {
  const hasHours = place.isAberto && Object.keys(place.serverOnly.openingHours).length > 0;
  const hours = hasHours ? hoursToday(place, now) : undefined;
  return hours ? clockText(hours[1] % 24) : '';
}

/** "18:00" later today, "SEG 18:00" on another day, or "" when nobody knows. */
export function nextOpening({ serverOnly: { openingHours } }: StoredPlace, now = Date.now()): string {
  const { weekday, hour } = localTime(now);
  for (let days = 0; days <= 7; days++) {
    const day = (weekday + days) % 7;
    const from = openingHours[day]?.[0];
    if (from === undefined || (days === 0 && from <= hour)) continue;
    return days === 0 ? clockText(from) : `${SHORT_WEEKDAYS[day]} ${clockText(from)}`;
  }
  return '';
}

const FIRST_HOUR = 9;
const LAST_HOUR = 20;

function slotAt(place: StoredPlace, start: number, name: string): ScheduledDeliverySlot {
  const { day, month, hour } = localTime(start);
  const schedule = `${clockText(hour)} - ${clockText(hour + 1)}`;
  const id = timeAt(start);
  return {
    _id: `${place._id}-${id}`,
    dayName: name,
    dayNumber: day,
    monthNumber: month,
    monthName: MONTHS[month - 1] as string,
    schedule,
    deliveryScheduleAt: id,
    startEnd: schedule,
  };
}

/**
 * The hours at which a place can still deliver, counted from now so that none goes stale. Late in the evening the first
 * day is tomorrow.
 */
export function workSchedules(place: StoredPlace, now = Date.now()): WorkSchedules {
  const { slotsByDay } = place.serverOnly;
  const nextHour = localTime(now).hour + 2;
  const firstDay = nextHour + (slotsByDay[0] ?? 0) > LAST_HOUR ? 1 : 0;
  const days = slotsByDay.map((count, at) => {
    const day = firstDay + at;
    const start = localDayStart(now, day);
    const first = day === 0 ? Math.max(FIRST_HOUR, nextHour) : FIRST_HOUR + 2;
    const name = day === 0 ? 'Hoje' : (WEEKDAYS[localTime(start).weekday] as string);
    return Array.from({ length: count }, (_, slot) => slotAt(place, start + (first + slot) * HOUR, name));
  });
  return {
    spotlightWorkSchedules: days.flat(),
    availableDays: days.flatMap(([slot]) =>
      slot ? { _id: `${place._id}-${slot.dayNumber}`, dayName: slot.dayName, dayNumber: slot.dayNumber } : [],
    ),
    daysWorkSchedules: Object.fromEntries(days.flatMap((slots) => (slots[0] ? [[slots[0].dayNumber, slots]] : []))),
  };
}
