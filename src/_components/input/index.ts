export { fieldStyles } from './fieldStyles';
export { Input, type InputProps } from './Input';
