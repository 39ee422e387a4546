import { startPictureIn } from './startPicture';

type Layers = { layers: { ks: { p: { k: { s: number[] }[] }; s: { k: { s: number[] }[] } } }[] };

/** Where a player draws the first frame of the sign's tip in an area, in points from the area's middle. */
function tipIn(width: number, height: number, rise: number) {
  const { ks } = (startPictureIn({ width, height, rise }) as Layers).layers[0]!;
  const [x = 0, y = 0] = ks.p.k[0]!.s;
  const enlarged = Math.max(width / 1080, height / 1920);
  return [(x - 540) * enlarged, (y - 960) * enlarged + rise, ks.s.k[0]!.s[0]! * enlarged].map(Math.round);
}

test('the animation begins with a logo of one size and place, however large it is itself', () => {
  const onPhone = tipIn(390, 844, 110);
  expect(onPhone).toEqual([-83, 35, 19]);
  expect(tipIn(320, 640, 110)).toEqual(onPhone);
  expect(tipIn(1200, 800, 110)).toEqual(onPhone);
  // Beneath a notch its area lies lower than the logo's.
  expect(tipIn(390, 780, 124)).toEqual(onPhone);
});
