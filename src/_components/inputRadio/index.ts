export { InputRadio, type InputRadioProps } from './InputRadio';
