import { startSandbox } from '../../../../sandbox/server';

const NEWER = { version: '9.0.0', trackId: 77 };
const INSTALLED = { version: '1.59.0', trackId: 77 };

describe('the store is asked for another version', () => {
  test.each([
    ['one result with another version', { resultCount: 1, results: [NEWER] }, true],
    ['one result with the installed version', { resultCount: 1, results: [INSTALLED] }, false],
    ['no result', { resultCount: 0, results: [] }, false],
    ['two results', { resultCount: 2, results: [NEWER, NEWER] }, false],
    ['a failing store', null, false],
  ])('%s', async (_case, body, expected) => {
    const sandbox = await startSandbox();
    Object.assign(globalThis, { __TARVO_SETTINGS__: { STORE_LOOKUP_URL: `${sandbox.url}/_out/store` } });
    sandbox.rules.add({ path: '/_out/store/lookup', ...(body ? { body } : { status: 500, body: {} }) });
    let checkAppUpdate: () => Promise<boolean> = async () => !expected;
    jest.isolateModules(() => {
      ({ checkAppUpdate } = require('.'));
    });
    expect(await checkAppUpdate()).toBe(expected);
    expect(sandbox.log.list({ path: '/_out/store/lookup' })[0]?.query.country).toBe('br');
    await sandbox.close();
  });
});
