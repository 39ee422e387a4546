export { StarsRating } from './StarsRating';
