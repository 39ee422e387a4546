import { getLastKnownPositionAsync } from 'expo-location';
import { position } from '.';

jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: async () => {},
  getCurrentPositionAsync: () => new Promise(() => {}),
  getLastKnownPositionAsync: jest.fn(async () => null),
}));

test('when time is up, a position that was found meanwhile will do', async () => {
  const options = { enableHighAccuracy: true, timeout: 10, maximumAge: 1000 };
  await expect(position.getCurrentPosition(options)).rejects.toMatchObject({ code: 3 });

  const found = { coords: { latitude: -13, longitude: -38.5 } };
  jest
    .mocked(getLastKnownPositionAsync)
    .mockImplementation(async ({ maxAge = 0 } = {}) => (maxAge > 1000 ? (found as never) : null));
  await expect(position.getCurrentPosition(options)).resolves.toBe(found);
});
