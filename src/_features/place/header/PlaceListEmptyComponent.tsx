import { Shimmer } from '@/_components';
import { colors } from '@/config/theme';
import { PlaceSkeletonProducts, PlaceSkeletonTarvoDesconto } from './PlaceSkeleton';

type PlaceListEmptyComponentProps = { isCategoriesLoading: boolean; isTarvoDescontoLoading: boolean };

/** Under the header of a place's page, until its list has something to show. */
export function PlaceListEmptyComponent({ isCategoriesLoading, isTarvoDescontoLoading }: PlaceListEmptyComponentProps) {
  if (isTarvoDescontoLoading) {
    return (
      <Shimmer style={{ backgroundColor: colors.white }}>
        <PlaceSkeletonTarvoDesconto />
        <PlaceSkeletonProducts />
      </Shimmer>
    );
  }
  if (!isCategoriesLoading) return null;
  return (
    <Shimmer style={{ backgroundColor: colors.white }}>
      <PlaceSkeletonProducts />
      <PlaceSkeletonProducts scheme="two" />
      <PlaceSkeletonProducts />
      <PlaceSkeletonProducts scheme="two" />
    </Shimmer>
  );
}
