import { NativeModules } from 'react-native';
import type { ClearSale } from './types';

/** The service's module, as the app's native part registers it; a build without it has no fraud collector. */
const nativeModule: ClearSale | undefined = NativeModules.ClearSaleModule;

export const ClearSaleService: ClearSale = {
  start: (appKey) => nativeModule?.start(appKey),
  stop: (appKey) => nativeModule?.stop(appKey),
  async generateSessionId(appKey) {
    if (!nativeModule) throw new Error('This build has no fraud collector');
    return nativeModule.generateSessionId(appKey);
  },
  collectDeviceInformation: (appKey, sessionId) => nativeModule?.collectDeviceInformation(appKey, sessionId),
};
