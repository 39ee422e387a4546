export { InputRadio } from './InputRadio';
