import * as images from '.';

const cloud = 'https://res.cloudinary.com/tarvo/image/upload';

test.each([
  ['a numbered version', images.AvatarPlaceThumb('places/a', 17), 'c_thumb,h_120,w_120/f_auto,q_auto/v17/places/a'],
  ['a version of 0', images.ImgPlaceCategoria('places/a', 0), 'c_scale,h_150,w_150/f_auto,q_auto/v1/places/a'],
  ['no version and no folder', images.ImgPlaceCategoria('a', ''), 'c_scale,h_150,w_150/f_auto,q_auto/a'],
  ['a banner', images.ImgBanner('b/1', '9'), 'h_210,w_140/f_auto,q_100/v9/b/1'],
  [
    'signs in a name',
    images.ImgCapaProfile('açaí & cia/capa?1', 2),
    'h_300,w_562/f_auto,q_auto/v2/a%C3%A7a%C3%AD%20%26%20cia/capa%3F1',
  ],
  [
    'a missing product picture',
    images.ImgProdutoThumb(),
    'c_thumb,h_100,w_100/f_auto,q_auto/v1/tarvodelivery/default/avatar',
  ],
  ['a category', images.ImgCategoria('c/1', 3, { transparent: false }), 'c_thumb,h_400,w_400/f_auto,q_auto/v3/c/1'],
  [
    'a category without its background',
    images.ImgCategoria('c/1', 3, { transparent: true }),
    'b_transparent,c_thumb,h_400,w_400/e_bgremoval,f_auto,q_auto/v3/c/1',
  ],
])('the address of %s', (_name, address, path) => {
  expect(address).toBe(`${cloud}/${path}`);
});

test('an empty name has no picture, not even the default one', () => {
  expect([images.ImgProdutoThumb('', 1), images.AvatarPlaceThumb()]).toEqual(['', '']);
});
