import type { HomeBanner } from '@/store/slices/banners';

/** Where a list finds its banners, which it cannot measure in a browser. An inactive one takes no room. */
export const layoutOfBanners = (banners: HomeBanner[], width: number) => (_: unknown, index: number) => ({
  index,
  length: banners[index]?.isAtivo ? width : 0,
  offset: width * banners.slice(0, index).filter(({ isAtivo }) => isAtivo).length,
});
