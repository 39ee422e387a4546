import { cdnAddress, type ImageId, type ImageVersion } from './cdnAddress';

/** Drawn where a product or category has no picture. */
const DEFAULT_IMAGE = 'tarvodelivery/default/avatar';
/** The CDN picks the file format and how much to compress. */
const DELIVERY = 'f_auto,q_auto';

type ImageAddress = (publicId?: ImageId, version?: ImageVersion) => string;

const imageOf =
  (size: string, delivery = DELIVERY): ImageAddress =>
  (publicId, version) =>
    cdnAddress(publicId, version, [size, delivery]);

const imageOrDefault =
  (size: string): ImageAddress =>
  (publicId, version) =>
    cdnAddress(publicId ?? DEFAULT_IMAGE, version, [size, DELIVERY]);

export const ImgProduto = imageOrDefault('c_pad,dpr_auto,w_auto');
export const ImgProdutoThumbMedium = imageOrDefault('c_thumb,h_150,w_150');
export const ImgProdutoThumb = imageOrDefault('c_thumb,h_100,w_100');
export const ImgProdutoThumbMini = imageOrDefault('c_thumb,h_50,w_50');
export const PlaceCategoryImage = imageOrDefault('c_thumb,h_100,w_100');

export const ImgPlaceCategoria = imageOf('c_scale,h_150,w_150');
export const AvatarPlaceThumb = imageOf('c_thumb,h_120,w_120');
export const ProductAvatarPlaceThumb = imageOf('c_thumb,h_40,w_40');
export const ImgCapaProfile = imageOf('h_300,w_562');
export const ImgBanner = imageOf('h_210,w_140', 'f_auto,q_100');
/** A banner as wide as the screen, which one of the size above would fill blurred and cut off. */
export const ImgWideBanner = imageOf('c_fill,h_291,w_1062', 'f_auto,q_100');
export const WIDE_BANNER_RATIO = 1062 / 291;
export const FormaPagamentoImg = imageOf('c_scale,h_50,w_80');

/** A category's picture, on request cut out of its background. */
export function ImgCategoria(publicId?: ImageId, version?: ImageVersion, options?: { transparent?: boolean }): string {
  const steps = options?.transparent
    ? ['b_transparent,c_thumb,h_400,w_400', `e_bgremoval,${DELIVERY}`]
    : ['c_thumb,h_400,w_400', DELIVERY];
  return cdnAddress(publicId ?? DEFAULT_IMAGE, version, steps);
}
