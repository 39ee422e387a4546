export { OptionButton } from './OptionButton';
