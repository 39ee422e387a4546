export { NeighborhoodSelect } from './NeighborhoodSelect';
