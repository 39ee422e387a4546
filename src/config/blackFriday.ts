const BEGINS = new Date(2023, 10, 19);
const IS_OVER = new Date(2023, 10, 25);

/** Whether the campaign of 19 to 24 November 2023 runs, by the phone's own calendar. */
export function checkIfTodayIsBlackFriday(): boolean {
  const now = new Date();
  return now >= BEGINS && now < IS_OVER;
}
