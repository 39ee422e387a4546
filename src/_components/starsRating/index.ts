export { StarsRating, type StarsRatingProps } from './StarsRating';
