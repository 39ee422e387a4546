/*
 * Loads the config modules afresh with chosen build settings, since they read these once, when
 * first required.
 */
import type { BuildSettings } from '@/platform/settings/types';

const page = globalThis as { __TARVO_SETTINGS__?: BuildSettings };
const ofTests = page.__TARVO_SETTINGS__;

/**
 * The settings have to be in place before the modules are required. `isolateModules` runs its
 * callback at once, so `modules` is set on return.
 */
function load(settings: BuildSettings) {
  page.__TARVO_SETTINGS__ = settings;
  let modules: ReturnType<typeof requireAll>;
  jest.isolateModules(() => {
    modules = requireAll();
  });
  return modules!;
}

const requireAll = () => ({
  environment: require('./environment') as typeof import('./environment'),
  apiAddress: require('./apiAddress') as typeof import('./apiAddress'),
  constants: require('./constants') as typeof import('./constants'),
});

afterAll(() => {
  page.__TARVO_SETTINGS__ = ofTests;
});

test('a build without settings has empty names and no address', () => {
  const { environment, apiAddress, constants } = load({});
  // `ENV` has no fallback and stays undefined, unlike the names below, which become ''.
  expect([apiAddress.getApiUrl(), constants.ENV]).toEqual([undefined, undefined]);
  expect([environment.CLOUDINARY_CLOUD_NAME, constants.ONE_SIGNAL_DEVSTAGEPROD_APP_ID]).toEqual(['', '']);
  expect(environment.APP_VERSION).toBe('1.59.0');
});
