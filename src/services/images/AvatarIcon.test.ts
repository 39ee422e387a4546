import { AvatarIcon } from './AvatarIcon';

test.each([
  [
    new AvatarIcon('Tarvo Delivery'),
    'name=Tarvo%20Delivery&background=f1f1f1&color=707070&rounded=true&size=80&uppercase=true&length=1',
  ],
  [
    new AvatarIcon('Ana Lúcia', true, true),
    'name=Ana%20L%C3%BAcia&background=9B4DEE&color=ffffff&rounded=true&size=80&uppercase=true&length=2',
  ],
])('an avatar asks for its members in a fixed order', (avatar, query) => {
  expect(avatar.url.split('?')[1]).toBe(query);
});
