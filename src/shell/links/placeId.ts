/** A place id that comes from outside may name anything: only one of the marketplace's own form goes into a request. */
export const isPlaceId = (id: unknown): id is string => typeof id === 'string' && /^[0-9a-f]{24}$/.test(id);
