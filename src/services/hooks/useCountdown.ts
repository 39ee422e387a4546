import { useEffect, useState } from 'react';
import { dayjs } from '@/config/dates';
import type { DateTime } from '@/records';
import { serverNow } from '@/services/http/serverTime';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

type Countdown = { countDownStartsAt: DateTime; countDownEndsAt: DateTime };

/** Counts down to a moment that the server has set, by the server's clock. Without an end there is nothing to count. */
export function useCountdown({ countDownStartsAt, countDownEndsAt }: Countdown) {
  const [now, setNow] = useState(serverNow);
  const end = dayjs(countDownEndsAt).valueOf();
  const differenceBetweenStartAndEndCountdown = dayjs(countDownEndsAt).diff(countDownStartsAt, 'minute');

  const remaining = end - now;
  const days = Math.floor(remaining / DAY);
  const hours = Math.floor((remaining % DAY) / HOUR);
  const minutes = Math.floor((remaining % HOUR) / MINUTE);
  const seconds = Math.floor((remaining % MINUTE) / SECOND);
  const isCountdownOver = days <= 0 && hours <= 0 && minutes <= 0 && seconds <= 0;

  useEffect(() => {
    if (isCountdownOver || Number.isNaN(end)) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const reached = serverNow();
      setNow(reached);
      // Each tick is set anew for the moment when another second begins: in even steps they fall behind, and skip one.
      timer = setTimeout(tick, ((end - reached) % SECOND) + 1);
    };
    // At once, because a countdown that was over may get a new end: `now` is out of date then.
    tick();
    return () => clearTimeout(timer);
  }, [end, isCountdownOver]);

  return {
    days,
    hours,
    minutes,
    seconds,
    isCountdownOver,
    differenceBetweenStartAndEndCountdown,
    // Minutes and seconds written side by side, as a share of the whole minutes: 5 min 7 s of 10 are 507 / 10 = 50 %.
    progressionBarSize: Math.floor((minutes * 100 + seconds) / differenceBetweenStartAndEndCountdown),
  };
}
