/** A coordinate as the store keeps it: a text with five decimals, or nothing without an address. */
export type CoordinateText = string | null | undefined;

const toNumber = (text: CoordinateText): number | undefined => (text ? Number(text) : undefined);

/** Most lists want numbers, so trailing zeros vanish; a missing coordinate stays out of the query. */
export const coordinates = (latitude: CoordinateText, longitude: CoordinateText) => ({
  latitude: toNumber(latitude),
  longitude: toNumber(longitude),
});
