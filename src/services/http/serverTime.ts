const SECOND = 1000;

/** How many milliseconds the server's clock is ahead of the phone's; missing until a reply has told. */
let ahead: number | undefined;

/**
 * The time by the server's clock, in milliseconds. Compare the server's deadlines with this: the phone's own clock may
 * be wrong by many minutes.
 */
export const serverNow = (): number => Date.now() + (ahead ?? 0);

type Told = {
  /** The header of that name: the time of the reply, in whole seconds. */
  date: string | undefined;
  /** When the request left, by the phone's clock. */
  sentAt: number;
  /** The reply may come from the phone's cache. Then it only tells that the server's time is later than that. */
  mayBeOld: boolean;
};

/** Learns from a reply. A clock that agrees with it stays as it is, so that countdowns don't jump. */
export function readServerTime({ date = '', sentAt, mayBeOld }: Told): void {
  const repliedAt = Date.parse(date);
  if (Number.isNaN(repliedAt)) return;
  const known = ahead ?? 0;
  const least = repliedAt - Date.now();
  const most = repliedAt + SECOND - sentAt;
  if (known < least) ahead = least;
  else if (known > most && (ahead === undefined || !mayBeOld)) ahead = most;
  else ahead = known;
}
