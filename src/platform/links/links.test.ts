import branch from 'react-native-branch';
import { links } from '.';

jest.mock('react-native-branch', () => ({ __esModule: true, default: { subscribe: jest.fn() } }));

test('coming back to the app is no event, what a link brings is one', () => {
  const listener = jest.fn();
  links.subscribe(listener);
  const [tell] = jest.mocked(branch.subscribe).mock.lastCall as unknown as [(event: object) => void];
  tell({ error: 'Warning. Session initialization already happened. To force a new session, …', params: {} });
  tell({ error: null, params: { code: 'c1' } });
  expect(listener.mock.calls).toEqual([[{ error: null, params: { code: 'c1' } }]]);
});
