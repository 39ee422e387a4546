import { NativeModules } from 'react-native';
import type { StoreUpdate } from './types';

const nativeModule: StoreUpdate | undefined = NativeModules.InAppUpdate;

const missing = () => Promise.reject(new Error('This build has no in-app update module'));

export const storeUpdate: StoreUpdate = {
  checkUpdate: () => nativeModule?.checkUpdate() ?? missing(),
  startUpdate: () => nativeModule?.startUpdate() ?? missing(),
};
