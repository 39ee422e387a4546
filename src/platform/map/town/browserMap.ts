import {
  circle,
  type LatLngBoundsExpression,
  type Map as LeafletMap,
  map as openMap,
  type ZoomPanOptions,
} from 'leaflet';
import type { CircleProps, Region } from '../types';
import { drawTownUnder } from './drawTownUnder';
import { addMapStyles } from './mapStyles';

export type BrowserMap = {
  show(region: Region, duration?: number): void;
  /** Keeps the middle in its place: it is what the person points at. */
  zoomBy(levels: number): void;
  /** Returns the function that removes the circle. */
  addCircle(props: CircleProps): () => void;
  fitToArea(): void;
  close(): void;
};
type Options = { minZoomLevel?: number; onRest(region: Region): void };

const LEVELS_PER_WHEEL_PIXEL = 0.006;

const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): LatLngBoundsExpression => [
  [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
  [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
];

function regionOf(map: LeafletMap): Region {
  const { lat: latitude, lng: longitude } = map.getCenter();
  const bounds = map.getBounds();
  return {
    latitude,
    longitude,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

/** The map shows nothing before it is told what to show. */
export function openBrowserMap(area: HTMLElement, { minZoomLevel, onRest }: Options): BrowserMap {
  addMapStyles();
  const map = openMap(area, {
    attributionControl: false,
    zoomControl: false,
    minZoom: minZoomLevel,
    maxZoom: 20,
    zoomSnap: 0,
    touchZoom: 'center',
    // The library would stretch a still picture of the town; `flyTo`, which is used instead, draws every step.
    zoomAnimation: false,
    scrollWheelZoom: false,
    doubleClickZoom: false,
  });

  const show = ({ latitude, longitude, ...spans }: Region, duration = 0) => {
    const zoom = map.getBoundsZoom(boundsOf({ latitude, longitude, ...spans }));
    if (duration > 0) map.flyTo([latitude, longitude], zoom, { duration: duration / 1000 });
    // Without `reset` the library ignores a way of less than a pixel.
    else map.setView([latitude, longitude], zoom, { reset: true } as ZoomPanOptions);
  };

  let goal: number | undefined;
  const zoomBy = (levels: number) => {
    const wanted = (goal ?? map.getZoom()) + levels;
    goal = Math.min(map.getMaxZoom(), Math.max(map.getMinZoom(), wanted));
    map.flyTo(map.getCenter(), goal, { duration: 0.25 });
  };

  map.on('moveend', () => {
    goal = undefined;
    onRest(regionOf(map));
  });
  map.on('dblclick', () => zoomBy(1));
  area.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      zoomBy(-event.deltaY * LEVELS_PER_WHEEL_PIXEL);
    },
    { passive: false },
  );
  drawTownUnder(map);

  return {
    show,
    zoomBy,
    addCircle({ center, radius, strokeColor, strokeWidth, fillColor }) {
      const drawn = circle([center.latitude, center.longitude], {
        radius,
        color: strokeColor,
        weight: strokeWidth,
        fillColor,
        fillOpacity: 1,
        interactive: false,
      }).addTo(map);
      return () => drawn.remove();
    },
    fitToArea: () => map.invalidateSize(),
    close: () => map.remove(),
  };
}
