import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.locale('pt-br');
dayjs.tz.setDefault('America/Bahia');

// The plugin has dates written in the zone and reads them back, which not every phone's engine can do.
if (!canConvert()) {
  const BAHIA_MINUTES = -180;
  dayjs.extend((_options, { prototype }) => {
    prototype.tz = function () {
      return this.utcOffset(BAHIA_MINUTES);
    };
  });
}

function canConvert(): boolean {
  try {
    return dayjs(0).tz().isValid();
  } catch {
    return false;
  }
}

/** `dayjs(date).tz()` is a date in the marketplace's time zone; without `tz()` it is in the phone's. */
export { dayjs };
