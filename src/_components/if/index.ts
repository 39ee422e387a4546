export { If } from './If';
