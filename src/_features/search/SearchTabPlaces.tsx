import { GeneralError, NextPage } from '@/_components';
import { PlaceLista } from '@/catalogue/places/PlaceLista';
import { PlacesLoadingSkeleton } from '@/catalogue/places/PlacesLoadingSkeleton';
import { SearchEmptyList } from '@/catalogue/search/SearchEmptyList';
import { useGetSearchPlaces } from './queries/search';
import { type ResultPress, useSearchRecord } from './resultPress';

type SearchTabPlacesProps = {
  isTabFocused: boolean;
  currentSearch: string;
  navigateToPlace: (press: ResultPress) => void;
  /** The person is typing: the places on show are not those that the new text will find. */
  isDebouncing: boolean;
};

export function SearchTabPlaces({ isTabFocused, currentSearch, navigateToPlace, isDebouncing }: SearchTabPlacesProps) {
  const { data, isLoading, isError, nextPage, refetch, loadMore } = useGetSearchPlaces(currentSearch, {
    enabled: isTabFocused,
  });
  useSearchRecord(isTabFocused, currentSearch);
  if (isDebouncing) return <PlacesLoadingSkeleton />;
  const places = data?.pages.flatMap((page) => page.places) ?? [];
  return (
    <PlaceLista
      // A new list begins at its top.
      key={currentSearch}
      places={places}
      onPlacePress={(place, positionInList) => navigateToPlace({ place, tabName: 'PLACE', positionInList })}
      carregarMaisPlaces={loadMore}
      firstOrderPlaceShouldNotAppear
      ListEmptyComponent={() => {
        if (isLoading) return <PlacesLoadingSkeleton />;
        if (isError) return <GeneralError buttonText="recarregar" onButtonPress={refetch} />;
        return <SearchEmptyList loadingList={false} />;
      }}
      ListFooterComponent={() => (nextPage.isLoading ? <PlacesLoadingSkeleton /> : <NextPage {...nextPage} />)}
    />
  );
}
