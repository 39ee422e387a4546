export { InputLine, type InputLineProps } from './InputLine';
export { useKeyboardVisible } from './useKeyboardVisible';
