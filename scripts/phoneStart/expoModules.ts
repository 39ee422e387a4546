import { getConfig } from 'expo/config';
import { settingsFor } from '../../sandbox/server/settings.ts';
import type { ExpoModule } from './declared/index.ts';
import { ExpoObject, fetchClasses } from './expoObjects.ts';
import { INSETS } from './layout.ts';
import type { Answers, Phone } from './phone.ts';

const GRANTED = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
const POSITION = { coords: { latitude: -13.00793, longitude: -38.53102, accuracy: 10 }, timestamp: Date.now() };

/** The app's own configuration, with the marketplace in the place of every outside service. */
function appConfig({ origin }: Phone) {
  const { exp } = getConfig('.', { isPublicConfig: true, skipSDKVersionRequirement: true });
  const services = {
    SENTRY_DSN: `${origin.replace('//', '//key@')}/1`,
    FIREBASE_CONFIG: {
      ...{ apiKey: 'local', appId: '1:1:android:1', projectId: 'local', messagingSenderId: '1' },
      ...{ databaseURL: 'https://local.example', storageBucket: 'local' },
    },
  };
  return { ...exp, extra: { ...exp.extra, settings: { ...settingsFor(origin), ...services, ENV: 'PROD' } } };
}

function valuesOf(phone: Phone): Record<string, Record<string, unknown>> {
  const isAndroid = phone.platform === 'android';
  const config = appConfig(phone);
  return {
    ExponentConstants: {
      manifest: isAndroid ? JSON.stringify(config) : config,
      executionEnvironment: 'bare',
      statusBarHeight: INSETS.top,
    },
    ExpoApplication: {
      applicationId: isAndroid ? config.android?.package : config.ios?.bundleIdentifier,
      applicationName: config.name,
      nativeApplicationVersion: config.version,
      nativeBuildVersion: '1',
      androidId: 'a1b2c3d4e5f60718',
    },
    ExpoDevice: {
      isDevice: true,
      brand: isAndroid ? 'google' : 'Apple',
      manufacturer: isAndroid ? 'Google' : 'Apple',
      modelName: isAndroid ? 'Pixel 8' : 'iPhone 15',
      deviceName: 'Celular',
      deviceType: 1,
      osName: isAndroid ? 'Android' : 'iOS',
      osVersion: isAndroid ? '14' : '17.0',
      platformApiLevel: 34,
    },
  };
}

function answersOf({ platform }: Phone): Answers {
  const guarded = new Map<string, string>();
  let copied = '';
  const photo = { uri: 'file:///photo.png', width: 1600, height: 1200 };
  const scaled = { saveAsync: async () => ({ uri: 'file:///photo.jpg', base64: 'AAAA' }) };
  return {
    'ExpoAsset.downloadAsync': async (url) => url,
    'ExpoFontLoader.getLoadedFonts': () => [],
    'ExpoSecureStore.getValueWithKeyAsync': async (key) => guarded.get(key) ?? null,
    'ExpoSecureStore.setValueWithKeyAsync': async (value, key) => void guarded.set(key, value),
    'ExpoSecureStore.deleteValueWithKeyAsync': async (key) => void guarded.delete(key),
    'ExpoLocation.getForegroundPermissionsAsync': async () => ({ ...GRANTED, [platform]: { accuracy: 'fine' } }),
    'ExpoLocation.requestForegroundPermissionsAsync': async () => ({ ...GRANTED, [platform]: { accuracy: 'fine' } }),
    'ExpoLocation.getCurrentPositionAsync': async () => POSITION,
    'ExpoClipboard.getStringAsync': async () => copied,
    async 'ExpoClipboard.setStringAsync'(text) {
      copied = text;
    },
    'ExponentImagePicker.requestCameraPermissionsAsync': async () => GRANTED,
    'ExponentImagePicker.launchCameraAsync': async () => ({ canceled: true, assets: null }),
    'ExponentImagePicker.launchImageLibraryAsync': async () => ({ canceled: false, assets: [photo] }),
    'ExpoImageManipulator.manipulate': () => ({ resize() {}, renderAsync: async () => scaled }),
    'ExpoTrackingTransparency.getPermissionsAsync': async () => GRANTED,
    'ExpoTrackingTransparency.requestPermissionsAsync': async () => GRANTED,
    'ExpoApplication.getIosIdForVendorAsync': async () => '5B1F3C52-0000-4000-8000-000000000001',
    'ExpoApplication.getInstallationTimeAsync': async () => Date.now(),
    'ExpoApplication.getLastUpdateTimeAsync': async () => Date.now(),
    'ExponentConstants.getWebViewUserAgentAsync': async () => 'Mozilla/5.0 (phone)',
  };
}

/** The global through which the app finds Expo's native modules. */
export function expoGlobal(phone: Phone) {
  const values = valuesOf(phone);
  const answers = answersOf(phone);
  const classes: Record<string, object> = { ExpoFetchModule: fetchClasses(phone) };

  function createModule(name: string, declared: ExpoModule) {
    const members: Record<string, unknown> = {};
    for (const [method, isAsync] of Object.entries(declared.functions)) {
      members[method] = answers[`${name}.${method}`] ?? (isAsync ? async () => null : () => undefined);
    }
    for (const type of Object.keys(declared.classes)) members[type] = class extends ExpoObject {};
    const module = Object.assign(new ExpoObject(), members, values[name], classes[name]);
    return new Proxy(module, {
      get(target, member, receiver) {
        if (!(member in target) && /Async$/.test(String(member))) {
          phone.report(`${name}.${String(member)} is asked for, and does not exist on ${phone.platform}`);
        }
        return Reflect.get(target, member, receiver);
      },
    });
  }

  const modules = Object.fromEntries(
    Object.entries(phone.declared.expoModules).map(([name, declared]) => [name, createModule(name, declared)]),
  );
  return {
    modules,
    EventEmitter: ExpoObject,
    NativeModule: ExpoObject,
    SharedObject: ExpoObject,
    SharedRef: ExpoObject,
    uuidv4: () => crypto.randomUUID(),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}
