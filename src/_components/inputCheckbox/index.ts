export { InputCheckbox } from './InputCheckbox';
