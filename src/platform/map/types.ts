import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type LatLng = { latitude: number; longitude: number };
export type Region = LatLng & { latitudeDelta: number; longitudeDelta: number };
export type MapHandle = { animateToRegion(region: Region, duration?: number): void };
export type MapProps = {
  ref?: Ref<MapHandle>;
  region?: Region;
  initialRegion?: Region;
  minZoomLevel?: number;
  /** The map came to rest. */
  onRegionChangeComplete?(region: Region, details?: { isGesture?: boolean }): void;
  onMapReady?(): void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
export type CircleProps = {
  center: LatLng;
  radius: number;
  strokeColor?: string;
  strokeWidth?: number;
  fillColor?: string;
};
// index exports: MapView, Circle (components)
