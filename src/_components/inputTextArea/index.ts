export { InputTextArea } from './InputTextArea';
