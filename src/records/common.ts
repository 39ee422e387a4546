/** 24 lower-case hex digits. */
export type Id = string;
/** "2027-01-31T18:05:00.000Z" */
export type DateTime = string;
/** 12.5 = R$ 12,50 */
export type Reais = number;

/** The reply envelope of most calls; some answer with the bare value instead. */
export type ApiResponse<Data = unknown> = { r: boolean; data?: Data; errors?: string[]; message?: string };

/** A picture of the image CDN: without both members there is none. */
export type CdnImage = { publicId: string; version: string | number };

/** A public switch file: on for everybody, for some cities, or for some people. */
export type RemoteSwitch = { allowAll: boolean; municipioIds: Id[]; usuarioIds: Id[] };

export type LatitudeLongitude = { latitude: number; longitude: number };
