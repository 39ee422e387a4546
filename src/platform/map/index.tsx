import { type Ref, useEffect, useState } from 'react';
import NativeMapView, { Circle as NativeCircle, PROVIDER_GOOGLE } from 'react-native-maps';
import { colors } from '@/config/theme';
import type { CircleProps, MapProps } from './types';

export { distanceInMetres } from './distance';
export type { LatLng, MapHandle, Region } from './types';

export function MapView({ ref, ...map }: MapProps) {
  return (
    <NativeMapView
      ref={ref as Ref<NativeMapView>}
      provider={PROVIDER_GOOGLE}
      loadingEnabled
      loadingIndicatorColor={colors.brand20}
      pitchEnabled={false}
      rotateEnabled={false}
      toolbarEnabled={false}
      // On an iPhone one that is not given counts as 0, and a lowest zoom above the highest one ends the app.
      maxZoomLevel={20}
      {...map}
    />
  );
}

/** Android fills a circle only when its colour changes after it was first drawn. */
export function Circle({ fillColor, ...circle }: CircleProps) {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => setIsDrawn(true), []);
  return <NativeCircle {...circle} fillColor={isDrawn ? fillColor : colors.transparent} />;
}
