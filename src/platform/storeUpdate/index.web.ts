import type { StoreUpdate } from './types';

const missing = () => Promise.reject(new Error('A browser has no app store'));

export const storeUpdate: StoreUpdate = { checkUpdate: missing, startUpdate: missing };
