import type { DeliveryAddress } from '@/records';
import { confirmedAddress, isFarAway } from './confirmedAddress';

const edited = {
  logradouro: 'Rua Recife',
  latitudeLongitude: { latitude: -13.0083149, longitude: -38.5276001 },
  addressType: 'ROOFTOP',
  mapboxTypeAddress: 'address',
} as DeliveryAddress;
const pin = { latitude: -13.0093149, longitude: -38.5276001 };

test('a new address remembers where the pin first stood and how far it was moved', () => {
  expect(confirmedAddress(edited, 'Avenida Oceânica', pin)).toStrictEqual({
    logradouro: 'Avenida Oceânica',
    complemento: '',
    addressType: 'ROOFTOP',
    latitudeLongitude: { latitude: -13.00931, longitude: -38.5276 },
    initialLatLong: { latitude: -13.00831, longitude: -38.5276 },
    distanceBetweenInitialFinalLatLong: 111,
  });
});

test('later edits keep the first place of the pin, and older records their own precision', () => {
  const initialLatLong = { latitude: -13.0113149, longitude: -38.5276001 };
  const older = { ...edited, addressType: undefined, initialLatLong };
  expect(confirmedAddress(older, 'Rua Recife', pin)).toMatchObject({
    initialLatLong,
    distanceBetweenInitialFinalLatLong: 221,
    mapboxTypeAddress: 'address',
  });
});

test.each([
  ['as an exact address opens on a tall phone', 0.0038, 0.002, false],
  ['at the limit', 0.0035, 0.0035, false],
  ['as other addresses open', 0.0096, 0.005, true],
])('a map %s is far away: %s', (_, latitudeDelta, longitudeDelta, answer) => {
  expect(isFarAway({ ...pin, latitudeDelta, longitudeDelta })).toBe(answer);
});
