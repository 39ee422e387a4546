import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.locale('pt-br');
dayjs.tz.setDefault('America/Bahia');

const BAHIA_MINUTES = -180;

// The plugin writes a date in the zone and reads it back, which not every phone's engine can do. Each conversion is tried:
// a test beforehand would be the dearest single step of a start.
dayjs.extend((_options, { prototype }) => {
  const convert = prototype.tz;
  prototype.tz = function (...zone) {
    try {
      const converted = convert.apply(this, zone);
      if (converted.isValid()) return converted;
    } catch {
      // The engine knows no zones.
    }
    return this.utcOffset(BAHIA_MINUTES);
  };
});

/** `dayjs(date).tz()` is a date in the marketplace's time zone; without `tz()` it is in the phone's. */
export { dayjs };
