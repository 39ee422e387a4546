export { fieldStyles } from './fieldStyles';
export { Input } from './Input';
