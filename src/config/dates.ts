import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.locale('pt-br');
dayjs.tz.setDefault('America/Bahia');

const BAHIA_MINUTES = -180;

// The plugin needs an engine that knows time zones, which not every phone has. The first conversion finds that out: a
// test beforehand would be the slowest step of the app's start.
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
