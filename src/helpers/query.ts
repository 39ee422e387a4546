type QueryValues = Record<string, string | number | boolean | null | undefined>;

/** The query string of a record, without "?". */
export const encodeQueryData = (values: QueryValues): string =>
  Object.entries(values)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** The same without members that are missing, null or empty; 0 and false stay. */
export const stringifyQueryString = (values: QueryValues): string =>
  encodeQueryData(Object.fromEntries(Object.entries(values).filter(([, value]) => value != null && value !== '')));
