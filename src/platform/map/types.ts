import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type LatLng = { latitude: number; longitude: number };
/** The middle of what a map shows, and how many degrees it shows in each direction. */
export type Region = LatLng & { latitudeDelta: number; longitudeDelta: number };
export type MapHandle = {
  /** `duration` is in milliseconds; with 0 the map is there at once. */
  animateToRegion(region: Region, duration: number): void;
};
export type MapProps = {
  ref?: Ref<MapHandle>;
  /** At least this much is on show when the map opens. */
  initialRegion: Region;
  minZoomLevel?: number;
  /** The map came to rest: first when it opens, then after every movement. */
  onRegionChangeComplete?(region: Region): void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
export type CircleProps = {
  center: LatLng;
  /** Metres. */
  radius: number;
  strokeColor?: string;
  strokeWidth?: number;
  fillColor?: string;
};
// index exports: MapView, Circle (components), distanceInMetres(from: LatLng, to: LatLng): number
