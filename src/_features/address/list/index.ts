export { WhereToDeliver } from './WhereToDeliver';
