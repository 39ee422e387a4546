export type Position = { coords: { latitude: number; longitude: number; accuracy?: number }; timestamp: number };

/** 1 refused, 2 unavailable, 3 timed out, 5 the phone's location settings cannot satisfy the request. */
export type PositionError = { code: 1 | 2 | 3 | 5; message: string };

export interface PositionService {
  getCurrentPosition(options: { enableHighAccuracy: boolean; timeout: number; maximumAge: number }): Promise<Position>;
}
// index exports: position. Browser: window.phone.position.set({latitude, longitude} | {code}) wins over the browser's own
