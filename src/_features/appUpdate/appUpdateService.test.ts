import { waitFor } from '@testing-library/react-native';
import type { Device } from '@/platform/device/types';
import { phone } from '@/platform/phone';
import type { StoreUpdate } from '@/platform/storeUpdate/types';
import { pause } from '@/services/inTime';
import { type Sandbox, startSandbox } from '../../../sandbox/server';

type Service = typeof import('./appUpdateService');

const STORES = { APP_STORE_URL: 'https://apple.example/br', GOOGLE_PLAY_APP_URL: 'https://google.example/details' };
const NEWER = { version: '9.0.0', trackId: 77 };
const OLDER = { version: '1.2.0', trackId: 77 };
const INSTALLED = { version: '1.59.0', trackId: 77 };

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  Object.assign(globalThis, { __TARVO_SETTINGS__: { STORE_LOOKUP_URL: `${sandbox.url}/_out/store`, ...STORES } });
});
afterAll(() => sandbox.close());
beforeEach(() => {
  phone.records = {};
});

const answerLookup = (results: object[]) =>
  sandbox.rules.add({ path: '/_out/store/lookup', body: { resultCount: results.length, results } });

/** The service as a phone of that kind would load it. */
function serviceOn(os: Device['os'], storeUpdate?: StoreUpdate): Service {
  let service: Service | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/platform/device', () => ({ device: { os, bundleId: 'br.com.tarvo', version: '1.59.0' } }));
    if (storeUpdate) jest.doMock('@/platform/storeUpdate', () => ({ storeUpdate }));
    service = require('./appUpdateService');
  });
  return service!;
}

describe('an iPhone is offered an update', () => {
  test.each([
    ['for another version', [NEWER], true],
    ['for an older version', [OLDER], true],
    ['not for the installed one', [INSTALLED], false],
    ['not without a result', [], false],
    ['not for two results', [NEWER, NEWER], false],
  ])('%s', async (_case, results, expected) => {
    answerLookup(results);
    expect(await serviceOn('ios').checkAppUpdate()).toBe(expected);
    const [request] = sandbox.log.list({ path: '/_out/store/lookup' }).slice(-1);
    expect(request?.query).toEqual({ bundleId: 'br.com.tarvo', country: 'br' });
  });

  test('not by a store that fails', async () => {
    sandbox.rules.add({ path: '/_out/store/lookup', status: 500, body: {} });
    expect(await serviceOn('ios').checkAppUpdate()).toBe(false);
  });
});

const opened = () => phone.records.opened;

test.each([
  ['the App Store', true, 'itms-apps://apple.example/br/app/id77?mt=8'],
  ['its web page, where that cannot be opened,', false, 'https://apple.example/br/app/id77?mt=8'],
])('an update leads an iPhone to %s', async (_case, hasStoreApp, page) => {
  answerLookup([NEWER]);
  const service = serviceOn('ios');
  const opener = phone.opener as { refuse(prefix: string): void };
  if (!hasStoreApp) opener.refuse('itms-apps');
  service.startAppUpdate();
  await waitFor(() => expect(opened()).toEqual([page]));
});

const refuse = () => Promise.reject(new Error('There is no Google Play on this phone'));

test.each([
  ['starts in the app', { checkUpdate: async () => 1, startUpdate: async () => undefined }, true, undefined],
  [
    'starts in Google Play where the app cannot',
    { checkUpdate: refuse, startUpdate: refuse },
    false,
    ['https://google.example/details?id=br.com.tarvo&hl=pt_BR'],
  ],
])('an Android update %s', async (_case, storeUpdate, isOffered, pages) => {
  const service = serviceOn('android', storeUpdate);
  expect(await service.checkAppUpdate()).toBe(isOffered);
  service.startAppUpdate();
  // Long enough to open a page where none should.
  await pause(100);
  await waitFor(() => expect(opened()).toEqual(pages));
});
