export { NumberIncrementer } from './NumberIncrementer';
export { NumberIncrementerItem } from './NumberIncrementerItem';
