export { InputLine, type InputLineProps } from './InputLine';
