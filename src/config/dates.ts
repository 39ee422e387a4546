import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.locale('pt-br');
dayjs.tz.setDefault('America/Bahia');

const BAHIA_MINUTES = -180;

// The plugin has dates written in the zone and reads them back, which not every phone's engine can do. To find out is the
// dearest single step of a start: it waits for the first date that is converted.
dayjs.extend((_options, { prototype }) => {
  const convert = prototype.tz;
  let canConvert: boolean | undefined;
  prototype.tz = function (...zone) {
    canConvert ??= isValid(() => convert.apply(dayjs(0)));
    return canConvert ? convert.apply(this, zone) : this.utcOffset(BAHIA_MINUTES);
  };
});

function isValid(make: () => dayjs.Dayjs): boolean {
  try {
    return make().isValid();
  } catch {
    return false;
  }
}

/** `dayjs(date).tz()` is a date in the marketplace's time zone; without `tz()` it is in the phone's. */
export { dayjs };
