export { Shimmer } from './Shimmer';
export { Skeleton } from './Skeleton';
