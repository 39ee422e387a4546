/*
 * Asks the iPhone's native module for a fingerprint and waits for the event that carries it, for
 * ten seconds at most. A build without the module answers with the device's own id.
 */
import { NativeEventEmitter, NativeModules } from 'react-native';
import { device } from '../device';
import type { GetFingerprint } from './types';
import { withinTenSeconds } from './withinTenSeconds';

type FingerprintModule = NonNullable<ConstructorParameters<typeof NativeEventEmitter>[0]> & {
  generateFingerprint(): void;
};

/** The iPhone's module answers nothing: the text comes in an event. */
export const getFingerprint: GetFingerprint = async () => {
  const nativeModule: FingerprintModule | undefined = NativeModules.Fingerprint;
  if (!nativeModule) return device.getUniqueId();
  const events = new NativeEventEmitter(nativeModule);
  let letGo: (() => void) | undefined;
  const answer = new Promise<string>((done) => {
    const subscription = events.addListener('onFingerprint', (event) =>
      done((event as { fingerprintID: string }).fingerprintID),
    );
    letGo = () => subscription.remove();
    // Called only after the listener is in place, so that a quick answer is not missed. The
    // promise's function runs at once, so letGo is set before withinTenSeconds receives it.
    nativeModule.generateFingerprint();
  });
  return withinTenSeconds(answer, letGo);
};
