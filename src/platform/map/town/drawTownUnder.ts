import type { Map as LeafletMap } from 'leaflet';
import { loadTown, toWorld } from './townMap';
import { GROUND, townPainter } from './townPainter';

/** Draws the town anew at every step of a movement, so that lines and names stay sharp. */
export async function drawTownUnder(map: LeafletMap): Promise<void> {
  const area = map.getContainer();
  area.style.background = GROUND;
  const canvas = document.createElement('canvas');
  Object.assign(canvas.style, { position: 'absolute', width: '100%', height: '100%' });
  area.prepend(canvas);
  const pen = canvas.getContext('2d');
  // Without the town's streets the map works all the same: the person only confirms its middle.
  const town = await loadTown().catch(() => undefined);
  if (!pen || !town || !canvas.isConnected) return;

  const paint = townPainter(pen, town);
  const draw = () => {
    const { x: width, y: height } = map.getSize();
    const { lat, lng } = map.getCenter();
    canvas.width = width * devicePixelRatio;
    canvas.height = height * devicePixelRatio;
    pen.scale(devicePixelRatio, devicePixelRatio);
    paint({ middle: toWorld([lng, lat]), zoom: map.getZoom(), width, height });
  };
  map.on('move resize', draw);
  map.whenReady(draw);
}
