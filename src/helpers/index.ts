export * from './categories';
export * from './collections';
export * from './dates';
export * from './digits';
export * from './mapsAddress';
export * from './money';
export * from './numbers';
export * from './openingHours';
// Named one by one: a star would load every picture at the start.
export { getCardImageBiggerLabelsPath, getCardImageLabelsPath } from './paymentPictures';
export * from './phone';
export * from './query';
export * from './taxService';
export * from './text';
export * from './validation';
export * from './versions';
