/**
 * Writes a server path, or a query by hand, and percent-encodes every value put into it:
 * serverPath`/places/${placeId}/aberto`. An id from a link or a push can then address nothing else.
 */
export const serverPath = (texts: TemplateStringsArray, ...values: (string | number | boolean)[]): string =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent));
