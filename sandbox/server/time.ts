import { setTimeout as wait } from 'node:timers/promises';

/** Milliseconds. */
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Waits, and keeps no process alive for that. */
export const pause = (ms: number): Promise<void> => wait(ms, undefined, { ref: false });

/** "America/Bahia" lies three hours behind the whole year. */
const BAHIA_OFFSET = -3 * HOUR;

/** A moment as the record type of all dates, `offset` milliseconds away from another (a reset, mostly). */
export const timeAt = (moment: number, offset = 0): string => new Date(moment + offset).toISOString();

type LocalTime = {
  year: number;
  /** 1 to 12. */
  month: number;
  day: number;
  /** 0 = Sunday. */
  weekday: number;
  hour: number;
  minute: number;
};

/** What the clock and the calendar in "America/Bahia" show. */
export function localTime(moment: number): LocalTime {
  const date = new Date(moment + BAHIA_OFFSET);
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    weekday: date.getUTCDay(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
  };
}

/** The start of the local day that holds a moment, or of one `days` later. */
export function localDayStart(moment: number, days = 0): number {
  const shifted = moment + BAHIA_OFFSET;
  return Math.floor(shifted / DAY) * DAY - BAHIA_OFFSET + days * DAY;
}

/** "18:05" */
export const clockText = (hour: number, minute = 0): string =>
  `${String(hour).padStart(2, '0')}:${String(minute).padStart(2, '0')}`;

export const WEEKDAYS = [
  'domingo',
  'segunda-feira',
  'terça-feira',
  'quarta-feira',
  'quinta-feira',
  'sexta-feira',
  'sábado',
] as const;
export const SHORT_WEEKDAYS = ['DOM', 'SEG', 'TER', 'QUA', 'QUI', 'SEX', 'SAB'] as const;
export const MONTHS = [
  'janeiro',
  'fevereiro',
  'março',
  'abril',
  'maio',
  'junho',
  'julho',
  'agosto',
  'setembro',
  'outubro',
  'novembro',
  'dezembro',
] as const;
