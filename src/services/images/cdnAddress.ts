import { CLOUDINARY_CLOUD_NAME } from '@/config/environment';
import { settings } from '@/platform/settings';

const base = `${settings.CLOUDINARY_URL ?? 'https://res.cloudinary.com'}/${CLOUDINARY_CLOUD_NAME}/image/upload`;

export type ImageId = string | null | undefined;
export type ImageVersion = string | number | null | undefined;

/** The address of a picture after the given steps, each written as the CDN reads it: "c_thumb,h_50,w_50". */
export function cdnAddress(publicId: ImageId, version: ImageVersion, steps: string[]): string {
  if (!publicId) return '';
  // In a folder the CDN takes the first part of the path for a version, so there must be one.
  const versionPart = version || (publicId.includes('/') ? 1 : '');
  const path = publicId.split('/').map(encodeURIComponent).join('/');
  return [base, ...steps, ...(versionPart ? [`v${versionPart}`] : []), path].join('/');
}
