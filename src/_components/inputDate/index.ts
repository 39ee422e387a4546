export { InputDate } from './InputDate';
