import { distanceInMetres } from './distance';

const LIGHTHOUSE = { latitude: -13.0097, longitude: -38.5326 };

test.each([
  ['itself', LIGHTHOUSE, 0],
  ['a door further east', { latitude: -13.0097, longitude: -38.5316 }, 108],
  ['a street further north', { latitude: -13.0006, longitude: -38.5326 }, 1007],
  ['the next town', { latitude: -12.2664, longitude: -38.9663 }, 94772],
])('the lighthouse is so many metres from %s', (_, place, metres) => {
  expect(distanceInMetres(LIGHTHOUSE, place)).toBe(metres);
});
