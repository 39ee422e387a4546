import { NativeModules } from 'react-native';
import { device } from '../device';
import type { GetFingerprint } from './types';
import { withinTenSeconds } from './withinTenSeconds';

type FingerprintModule = { generateFingerprint(): Promise<string> };

/** Cards can be registered on every build: without the module, the device's own id stands for it. */
export const getFingerprint: GetFingerprint = async () => {
  const nativeModule: FingerprintModule | undefined = NativeModules.Fingerprint;
  return nativeModule ? withinTenSeconds(nativeModule.generateFingerprint()) : device.getUniqueId();
};
