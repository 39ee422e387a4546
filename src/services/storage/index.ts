import * as localStorageItems from './items';

export * from './items';
export { LocalStorageAdapter } from './LocalStorageAdapter';
export { localStorageItems };
