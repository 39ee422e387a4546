/**
 * What the map library's own style sheet does for the parts in use. An imported sheet would hold back the first screen of
 * every start; this one comes with the first map.
 */
const RULES = `
.leaflet-container { overflow: hidden; outline-offset: -2px; cursor: grab; touch-action: none; user-select: none; -webkit-tap-highlight-color: transparent; }
.leaflet-dragging .leaflet-container { cursor: grabbing; }
.leaflet-pane, .leaflet-pane > svg { position: absolute; left: 0; top: 0; }
.leaflet-pane > svg { max-width: none; pointer-events: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
`;

let isAdded = false;

export function addMapStyles(): void {
  if (isAdded) return;
  isAdded = true;
  const sheet = document.createElement('style');
  sheet.textContent = RULES;
  document.head.append(sheet);
}
