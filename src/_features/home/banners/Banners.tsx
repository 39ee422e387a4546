import { BannersHorizontalImgList, type BannersHorizontalImgListProps } from './BannersHorizontalImgList';
import { BannersVerticalImgList } from './BannersVerticalImgList';
import { useGetIsVerticalBannersVisible } from './verticalBannersSwitch';

/** What the marketplace has to tell at the current address. */
export function Banners({ placesLength, ...horizontal }: BannersHorizontalImgListProps) {
  const { isVerticalBannersVisible, loading } = useGetIsVerticalBannersVisible();
  if (loading) return null;
  if (isVerticalBannersVisible) return <BannersVerticalImgList placesLength={placesLength} />;
  return <BannersHorizontalImgList placesLength={placesLength} {...horizontal} />;
}
