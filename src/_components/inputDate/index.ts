export { InputDate, type InputDateProps } from './InputDate';
