import { readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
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
  'CHAT_KEY',
  'SEGMENT_KEY',
  'CLEAR_SALE_APP_KEY',
  'ONE_SIGNAL_DEVSTAGEPROD_APP_ID',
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

const {
  APPLE_TEAM_ID,
  APP_WEB_BASE,
  BRANCH_KEY = 'key_test_unset',
  BUILD_NUMBER = '1',
  FACEBOOK_APP_ID = '0',
  FACEBOOK_CLIENT_TOKEN = 'unset',
  GOOGLE_MAPS_ANDROID_KEY = 'unset',
  GOOGLE_MAPS_IOS_KEY = 'unset',
  GOOGLE_SERVICES_ANDROID,
  GOOGLE_SERVICES_IOS,
  SENTRY_ORG,
  SENTRY_PROJECT,
  UPDATES_CERTIFICATE,
  UPDATES_URL,
} = process.env;

const settings = readSettings();
const { name, id } = NAMES[flavour];
const purple = '#9B4DEE';
/** Schemes of other apps. Before this one opens such an app, it asks whether that is installed. */
const otherApps = ['whatsapp', 'tel', 'picpay', 'nuapp', 'amedigital'];
const whyPosition = 'Vamos mostrar os estabelecimentos que atendem na sua região.';

// The deep-link service has a second domain, for the pages of its own.
const linkHosts = settings.LINK_DOMAIN ? [settings.LINK_DOMAIN, settings.LINK_DOMAIN.replace('.', '-alternate.')] : [];

/** Scripts from the net run only when they bear the signature that belongs to the certificate. */
const updates: ExpoConfig['updates'] =
  UPDATES_URL && UPDATES_CERTIFICATE
    ? {
        url: UPDATES_URL,
        requestHeaders: { 'expo-channel-name': flavour },
        codeSigningCertificate: relative(__dirname, UPDATES_CERTIFICATE),
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        // The app looks for updates itself, when it comes back to the front.
        checkAutomatically: 'NEVER',
      }
    : undefined;

// Without their keys the services below still build: the map then stays grey, links and events silent.
const plugins: ExpoConfig['plugins'] = [
  [
    'expo-splash-screen',
    {
      image: './src/assets/splash.png',
      backgroundColor: purple,
      imageWidth: 220,
      // Android cuts the picture to a circle of 192.
      android: { imageWidth: 180 },
    },
  ],
  [
    'expo-location',
    {
      locationWhenInUsePermission: whyPosition,
      locationAlwaysAndWhenInUsePermission: whyPosition,
      locationAlwaysPermission: whyPosition,
      locationFullAccuracyPermission: 'Com a posição exata, o pedido chega à porta certa.',
      motionUsagePermission: false,
    },
  ],
  [
    'expo-image-picker',
    {
      photosPermission: 'Escolha fotos para enviar com a sua mensagem.',
      cameraPermission: 'Tire fotos para enviar com a sua mensagem.',
      microphonePermission: false,
    },
  ],
  ['expo-secure-store', { faceIDPermission: false }],
  'expo-tracking-transparency',
  ['./plugins/withQueriedSchemes', { schemes: [...otherApps, 'market'] }],
  [
    'onesignal-expo-plugin',
    {
      mode: flavour === 'production' ? 'production' : 'development',
      smallIcons: ['./src/assets/ic_stat_onesignal_default.png'],
      smallIconAccentColor: purple,
      iPhoneDeploymentTarget: '16.4',
    },
  ],
  './plugins/withPushesOpenedByTheApp',
  ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_ANDROID_KEY, iosGoogleMapsApiKey: GOOGLE_MAPS_IOS_KEY }],
  ['@config-plugins/react-native-branch', { apiKey: BRANCH_KEY }],
  './plugins/withStartingLinks',
  [
    'react-native-fbsdk-next',
    {
      appID: FACEBOOK_APP_ID,
      clientToken: FACEBOOK_CLIENT_TOKEN,
      displayName: name,
      scheme: `fb${FACEBOOK_APP_ID}`,
      isAutoInitEnabled: true,
    },
  ],
  './plugins/withFirebase',
  './plugins/withReleaseKey',
];
if (GOOGLE_SERVICES_ANDROID || GOOGLE_SERVICES_IOS) plugins.push('@react-native-firebase/app');

// The scripts load the crash reporter late. Its native half starts before them, and needs the address to report to.
const reportsCrashes = settings.ENV === 'PROD' && Boolean(settings.SENTRY_DSN);
const namesLines = Boolean(SENTRY_ORG && SENTRY_PROJECT);
if (reportsCrashes || namesLines) {
  const options = { dsn: settings.SENTRY_DSN, environment: settings.ENV, sampleRate: 0.25, tracesSampleRate: 0 };
  plugins.push([
    '@sentry/react-native/expo',
    {
      organization: SENTRY_ORG,
      project: SENTRY_PROJECT,
      disableAutoUpload: !namesLines,
      useNativeInit: reportsCrashes,
      ...(reportsCrashes && { options }),
    },
  ]);
}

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
    buildNumber: BUILD_NUMBER,
    appleTeamId: APPLE_TEAM_ID,
    googleServicesFile: GOOGLE_SERVICES_IOS,
    supportsTablet: false,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // The phone's own windows inside the app, such as the choice of a photo, speak the app's language.
      CFBundleDevelopmentRegion: 'pt-BR',
      CFBundleLocalizations: ['pt-BR'],
      LSApplicationQueriesSchemes: [...otherApps, 'itms-apps'],
      NSUserTrackingUsageDescription: 'Assim mostramos ofertas que combinam com você.',
    },
  },
  android: {
    package: id,
    versionCode: Number(BUILD_NUMBER),
    googleServicesFile: GOOGLE_SERVICES_ANDROID,
    adaptiveIcon: { foregroundImage: './src/assets/adaptive-icon.png', backgroundColor: purple },
    permissions: ['ACCESS_FINE_LOCATION', 'POST_NOTIFICATIONS', 'CAMERA'],
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    intentFilters: [
      {
        action: 'VIEW',
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkHosts.map((host) => ({ scheme: 'https', host })),
        autoVerify: true,
      },
    ],
  },
  web: { bundler: 'metro', lang: 'pt-BR', output: 'single', favicon: './src/assets/favicon.png' },
  runtimeVersion: { policy: 'appVersion' },
  updates,
  plugins,
  // The local marketplace serves the browser form from a folder of its own; phones have no such place.
  experiments: { reactCompiler: true, baseUrl: APP_WEB_BASE, chunking: { mode: 'granular' } },
  extra: { settings, flavour },
};

export default config;
