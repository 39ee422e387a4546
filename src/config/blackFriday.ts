import { dayjs } from './dates';

/** Whether the campaign of 19 to 24 November 2023 runs on the given day. */
export function checkIfTodayIsBlackFriday(today = dayjs().tz()): boolean {
  const day = today.format('YYYY-MM-DD');
  return day > '2023-11-18' && day < '2023-11-25';
}
