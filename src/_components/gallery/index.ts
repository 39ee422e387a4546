export { Gallery } from './Gallery';
export { gallery } from './gallery';
export { State } from './State';
