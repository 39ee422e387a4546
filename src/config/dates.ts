import dayjs from 'dayjs';
import 'dayjs/locale/pt-br';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.locale('pt-br');
dayjs.tz.setDefault('America/Bahia');

/** `dayjs(date).tz()` is a date in the marketplace's time zone; without `tz()` it is in the phone's. */
export { dayjs };
