import { NativeModules } from 'react-native';
import { device } from '../device';
import type { GetFingerprint } from './types';
import { withinTenSeconds } from './withinTenSeconds';

type FingerprintModule = { generateFingerprint(): Promise<string> };

/** In a build without the module the device's own id is the fingerprint, so that cards can be registered there too. */
export const getFingerprint: GetFingerprint = async () => {
  const nativeModule: FingerprintModule | undefined = NativeModules.Fingerprint;
  return nativeModule ? withinTenSeconds(nativeModule.generateFingerprint()) : device.getUniqueId();
};
