export { DotsPagination } from './DotsPagination';
