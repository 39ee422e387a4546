import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { version } from './package.json';
import type { BuildSettings } from './src/platform/settings/types';

type Flavour = 'development' | 'staging' | 'production';

const flavour = (process.env.APP_FLAVOUR ?? 'development') as Flavour;

const NAMES: Record<Flavour, { name: string; id: string }> = {
  development: { name: 'Tarvo Dev', id: 'br.com.tarvodelivery.dev' },
  staging: { name: 'Tarvo Staging', id: 'br.com.tarvodelivery.staging' },
  production: { name: 'Tarvo Delivery', id: 'br.com.tarvodelivery' },
};

/** Keys of outside services never lie in the repository: the build machine hands them in. */
const HANDED_IN = [
  'SEGMENT_KEY',
  'CLEAR_SALE_APP_KEY',
  'ONE_SIGNAL_DEVSTAGEPROD_APP_ID',
  'CODE_PUSH_KEY_IOS',
  'CODE_PUSH_KEY_ANDROID',
  'SENTRY_DSN',
  'SUPPORT_WHATSAPP_NUMBER',
] as const;

function readSettings(): BuildSettings {
  const settings: BuildSettings = JSON.parse(readFileSync(join(__dirname, 'flavours', `${flavour}.json`), 'utf8'));
  for (const name of HANDED_IN) {
    const value = process.env[name];
    if (value) settings[name] = value;
  }
  if (process.env.FIREBASE_CONFIG) settings.FIREBASE_CONFIG = JSON.parse(process.env.FIREBASE_CONFIG);
  return settings;
}

const settings = readSettings();
const { name, id } = NAMES[flavour];
const purple = '#9B4DEE';

const config: ExpoConfig = {
  name,
  slug: 'tarvo-delivery',
  version,
  scheme: 'tarvodelivery',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './src/assets/icon.png',
  ios: {
    bundleIdentifier: id,
    supportsTablet: false,
    associatedDomains: [`applinks:${settings.LINK_DOMAIN}`],
    infoPlist: {
      NSLocationWhenInUseUsageDescription: 'Vamos mostrar os estabelecimentos que atendem na sua região.',
      NSUserTrackingUsageDescription: 'Assim mostramos ofertas que combinam com você.',
      LSApplicationQueriesSchemes: ['whatsapp', 'tel', 'itms-apps', 'picpay', 'nuapp', 'amedigital'],
    },
  },
  android: {
    package: id,
    adaptiveIcon: { foregroundImage: './src/assets/adaptive-icon.png', backgroundColor: purple },
    permissions: ['ACCESS_FINE_LOCATION', 'POST_NOTIFICATIONS', 'CAMERA'],
  },
  web: { bundler: 'metro', lang: 'pt-BR', output: 'single', favicon: './src/assets/favicon.png' },
  runtimeVersion: { policy: 'appVersion' },
  plugins: [
    ['expo-splash-screen', { image: './src/assets/splash.png', backgroundColor: purple, imageWidth: 220 }],
    ['expo-location', { locationWhenInUsePermission: 'Vamos mostrar os estabelecimentos que atendem na sua região.' }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Escolha fotos para enviar com a sua mensagem.',
        cameraPermission: 'Tire fotos para enviar com a sua mensagem.',
        microphonePermission: false,
      },
    ],
    'expo-secure-store',
    'expo-tracking-transparency',
    ['onesignal-expo-plugin', { mode: flavour === 'production' ? 'production' : 'development' }],
    './plugins/withPushesOpenedByTheApp',
    // Without the keys of these services the projects still generate: the map then stays grey, links and events silent.
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_ANDROID_KEY ?? 'unset',
        iosGoogleMapsApiKey: process.env.GOOGLE_MAPS_IOS_KEY ?? 'unset',
      },
    ],
    ['@config-plugins/react-native-branch', { apiKey: process.env.BRANCH_KEY ?? 'key_test_unset' }],
    './plugins/withStartingLinks',
    [
      'react-native-fbsdk-next',
      {
        appID: process.env.FACEBOOK_APP_ID ?? '0',
        clientToken: process.env.FACEBOOK_CLIENT_TOKEN ?? 'unset',
        displayName: name,
        scheme: `fb${process.env.FACEBOOK_APP_ID ?? '0'}`,
        isAutoInitEnabled: true,
      },
    ],
  ],
  // The local marketplace serves the browser form from a folder of its own; phones have no such place.
  experiments: { reactCompiler: true, baseUrl: process.env.APP_WEB_BASE },
  extra: { settings, flavour },
};

export default config;
