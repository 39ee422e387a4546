/*
 * Describes the phone through Expo's modules, in the shape that the rest of the app shares with
 * the browser. The plain fields are read once, when the module loads, and a value that the phone
 * does not give becomes an empty text or 0. The methods ask again at each call.
 */
import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as ExpoDevice from 'expo-device';
import { Platform } from 'react-native';
import type { Device } from './types';

const isIos = Platform.OS === 'ios';

export const device: Device = {
  os: isIos ? 'ios' : 'android',
  manufacturer: ExpoDevice.manufacturer ?? '',
  brand: ExpoDevice.brand ?? '',
  model: ExpoDevice.modelName ?? '',
  modelCode: ExpoDevice.modelId ?? ExpoDevice.designName ?? '',
  deviceName: ExpoDevice.deviceName ?? '',
  systemName: ExpoDevice.osName ?? '',
  systemVersion: ExpoDevice.osVersion ?? '',
  bundleId: Application.applicationId ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  version: Application.nativeApplicationVersion ?? '',
  isTablet: ExpoDevice.deviceType === ExpoDevice.DeviceType.TABLET,
  apiLevel: ExpoDevice.platformApiLevel ?? 0,
  // Phones do not tell it to apps from a store.
  serialNumber: 'unknown',
  isEmulator: async () => !ExpoDevice.isDevice,
  // iOS can answer null for the vendor's id, which becomes an empty text here. Android's id comes
  // without a promise, and the async function wraps it.
  getUniqueId: async () => (isIos ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId()),
  getUserAgent: async () => (await Constants.getWebViewUserAgentAsync()) ?? '',
  // Expo tells the time of the last update on Android only, so an iPhone gives the time of
  // installation.
  getLastUpdateTime: async () =>
    (await (isIos ? Application.getInstallationTimeAsync() : Application.getLastUpdateTimeAsync())).getTime(),
};
