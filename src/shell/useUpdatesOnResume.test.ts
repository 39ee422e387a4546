import { renderHook } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { updates } from '@/platform/updates';
import { useUpdatesOnResume } from './useUpdatesOnResume';

const { set } = phone.appState as { set(state: string): void };

test('newer scripts are looked for, and installed, only when somebody comes back to the app', async () => {
  const download = jest.spyOn(updates, 'download').mockResolvedValue(true);
  const install = jest.spyOn(updates, 'install').mockResolvedValue();
  renderHook(useUpdatesOnResume);
  const through = async (...states: string[]) => {
    for (const state of states) set(state);
    await Promise.resolve();
    return [download.mock.calls.length, install.mock.calls.length];
  };
  const question = ['inactive', 'active'];
  expect(await through(...question)).toEqual([0, 0]);
  expect(await through('inactive', 'background', 'active')).toEqual([1, 0]);
  expect(await through(...question)).toEqual([1, 0]);
  expect(await through('inactive', 'background', 'active')).toEqual([1, 1]);
});
