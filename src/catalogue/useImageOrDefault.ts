import type { CdnImage } from '@/records';
import { useAppSelector } from '@/store';

/** The marketplace's own picture stands in for one that a place, a dish or a category does not have. */
export const useImageOrDefault = (image: CdnImage | null | undefined): CdnImage | null =>
  useAppSelector(({ system }) => (image?.publicId ? image : system.avatarDefault));
