import { PageWrapper } from '@/_components';
import { PlaceNavigationBar } from '@/_features/place/header/PlaceNavigationBar';
import type { PlaceRecord } from '@/records';

type PlaceMarketCategoryLoaderProps = {
  place: PlaceRecord;
  categoryTitle: string;
  status: 'loading' | 'error';
  handleReload: () => void;
};

/** Stands for the whole screen of a category until that has loaded, or where it could not. */
export const PlaceMarketCategoryLoader = ({
  place,
  categoryTitle,
  status,
  handleReload,
}: PlaceMarketCategoryLoaderProps) => (
  <PageWrapper
    customNavigationBar={<PlaceNavigationBar place={place} title={categoryTitle} isTitleAlwaysVisible />}
    loading={status === 'loading'}
    error={status === 'error'}
    handleReload={handleReload}
  />
);
