const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "09:05", by the phone's own clock. */
export function getDateHourFormatted(date: string): string {
  const at = new Date(date);
  return `${twoDigits(at.getHours())}:${twoDigits(at.getMinutes())}`;
}

/** Phones load no pictures from "http" addresses. */
export const secureUrl = (address: string): string => address.replace('http://', 'https://');
