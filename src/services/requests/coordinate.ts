/** A coordinate as the store keeps it: a text with five decimals, or nothing without an address. */
export type CoordinateText = string | null | undefined;

/** Most lists want a number, so trailing zeros vanish; a missing coordinate stays out of the query. */
export const coordinateNumber = (text: CoordinateText): number | undefined => (text ? Number(text) : undefined);
