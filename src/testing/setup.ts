import { timeoutManager } from '@tanstack/react-query';
import { XMLHttpRequest } from './request';

// Every unit test runs with the settings that the local marketplace would hand to the browser build.
Object.assign(globalThis, {
  __TARVO_SETTINGS__: { ENV: 'STAGE', API_URL: 'http://127.0.0.1:1/', CLOUDINARY_CLOUD_NAME: 'tarvo' },
});

// An icon whose font is still loading draws nothing, and then draws itself outside the test's own steps.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

// The phone's fetch has no network here. Node's own, which the toolkit has covered up, reaches a real local marketplace.
globalThis.fetch = Headers.constructor('return fetch')();
Object.assign(globalThis, { XMLHttpRequest });

// The cache drops unused data after some minutes. The process of the tests must not stay for those timers.
timeoutManager.setTimeoutProvider({
  setTimeout: (callback, delay) => setTimeout(callback, delay).unref(),
  clearTimeout: (timer) => clearTimeout(timer),
  setInterval: (callback, delay) => setInterval(callback, delay).unref(),
  clearInterval: (timer) => clearInterval(timer),
});

// The package's build for phones is written as ES modules, which the tests can't load. This one has the same code.
jest.mock('react-redux', () => jest.requireActual('../../node_modules/react-redux/dist/cjs/index.js'));

// A busy build machine answers late. Only this part is loaded here: the library tidies up after each test by itself if a
// test is the first to load it.
jest.requireActual('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 10_000 });
