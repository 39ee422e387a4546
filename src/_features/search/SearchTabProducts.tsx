import { GeneralError, NextPage } from '@/_components';
import { ProductGrid } from '@/catalogue/products/ProductGrid';
import { SearchEmptyList } from '@/catalogue/search/SearchEmptyList';
import { ProductsLoadingSkeleton } from './ProductsLoadingSkeleton';
import { useGetSearchProducts } from './queries/search';
import { type ResultPress, useSearchRecord } from './resultPress';

type SearchTabProductsProps = {
  isTabFocused: boolean;
  currentSearch: string;
  navigateToPlace: (press: ResultPress) => void;
};

export function SearchTabProducts({ isTabFocused, currentSearch, navigateToPlace }: SearchTabProductsProps) {
  const { data, isLoading, isError, nextPage, refetch, loadMore } = useGetSearchProducts(currentSearch, {
    enabled: isTabFocused,
  });
  useSearchRecord(isTabFocused, currentSearch);
  const products = data?.pages.flatMap((page) => page.products) ?? [];
  return (
    <ProductGrid
      // A new list begins at its top.
      key={currentSearch}
      products={products}
      onPress={(product, positionInList) => {
        const { place } = product;
        if (place) navigateToPlace({ place, tabName: 'PRODUTO', product, positionInList });
      }}
      onEndReached={loadMore}
      isPlaceInfoVisible
      isIncrementerVisible={false}
      ListEmptyComponent={() => {
        if (isLoading) return <ProductsLoadingSkeleton />;
        if (isError) return <GeneralError buttonText="recarregar" onButtonPress={refetch} />;
        return <SearchEmptyList loadingList={false} />;
      }}
      ListFooterComponent={() => (nextPage.isLoading ? <ProductsLoadingSkeleton /> : <NextPage {...nextPage} />)}
    />
  );
}
