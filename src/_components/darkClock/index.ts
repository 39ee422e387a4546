export { DarkClock, useIsClockDark } from './DarkClock';
