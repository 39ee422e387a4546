import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.locale('pt-br');
dayjs.tz.setDefault('America/Bahia');

const BAHIA_MINUTES = -180;

// The plugin writes a date in the zone and reads it back, which not every phone's engine can do. The first conversion
// tells: a test beforehand would be the dearest single step of a start.
let canConvert = true;

dayjs.extend((_options, { prototype }) => {
  const convert = prototype.tz;
  prototype.tz = function (...zone) {
    if (canConvert) {
      try {
        const converted = convert.apply(this, zone);
        if (converted.isValid()) return converted;
      } catch {
        // The engine knows no zones.
      }
      // An unreadable date says nothing of the engine.
      canConvert = !this.isValid();
    }
    return this.utcOffset(BAHIA_MINUTES);
  };
});

/** `dayjs(date).tz()` is a date in the marketplace's time zone; without `tz()` it is in the phone's. */
export { dayjs };
