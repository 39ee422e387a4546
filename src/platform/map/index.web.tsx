import { createContext, useContext, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { BrowserMap } from './town/browserMap';
import type { CircleProps, MapProps, Region } from './types';
import { ZoomButtons } from './ZoomButtons';

export { distanceInMetres } from './distance';
export type { LatLng, MapHandle, Region } from './types';

const MapContext = createContext<BrowserMap | null>(null);

/** The map of the local marketplace's town. Its code is fetched with the first map. */
export function MapView({
  ref,
  initialRegion,
  minZoomLevel,
  onRegionChangeComplete,
  children,
  style,
  testID,
}: MapProps) {
  const area = useRef<ViewInstance>(null);
  const [map, setMap] = useState<BrowserMap | null>(null);
  const handleRest = useEffectEvent((region: Region) => onRegionChangeComplete?.(region));

  useEffect(() => {
    if (typeof document === 'undefined') return;
    let opened: BrowserMap | undefined;
    let isGone = false;
    import('./town/browserMap').then(({ openBrowserMap }) => {
      if (isGone) return;
      opened = openBrowserMap(area.current as unknown as HTMLElement, {
        minZoomLevel,
        onRest: (region) => handleRest(region),
      });
      setMap(opened);
    });
    return () => {
      isGone = true;
      opened?.close();
    };
  }, [minZoomLevel]);

  useImperativeHandle(
    ref,
    () => ({ animateToRegion: (region: Region, duration: number) => map?.show(region, duration) }),
    [map],
  );

  // Only once `ref` leads to the map: `onRegionChangeComplete` is called now, and may want to move the map by it.
  const showFirst = useEffectEvent((opened: BrowserMap) => opened.show(initialRegion));
  useEffect(() => {
    if (map) showFirst(map);
  }, [map]);

  return (
    <View style={style} testID={testID}>
      <View ref={area} onLayout={() => map?.fitToArea()} style={{ flex: 1 }} />
      {map && (
        <MapContext value={map}>
          {children}
          <ZoomButtons onZoom={map.zoomBy} />
        </MapContext>
      )}
    </View>
  );
}

export function Circle(props: CircleProps) {
  const map = useContext(MapContext);
  const { center, radius, strokeColor, strokeWidth, fillColor } = props;
  const { latitude, longitude } = center;
  useEffect(
    () => map?.addCircle({ center: { latitude, longitude }, radius, strokeColor, strokeWidth, fillColor }),
    [map, latitude, longitude, radius, strokeColor, strokeWidth, fillColor],
  );
  return null;
}
