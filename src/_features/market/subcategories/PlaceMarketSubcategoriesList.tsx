import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loader, PageWrapper } from '@/_components';
import { PlaceCartButton } from '@/_features/place/header/PlaceCartButton';
import { PlaceNavigationBar } from '@/_features/place/header/PlaceNavigationBar';
import { WIDTH_SCREEN } from '@/config/theme';
import type { PlaceCategory, PlaceRecord } from '@/records';
import { useRouteParams } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { CategoryProducts } from '../CategoryProducts';
import { PlaceMarketCategoryLoader } from '../PlaceMarketCategoryLoader';
import { useGetPlaceMarketCategories } from '../queries/subcategories';
import { ProductsList } from './ProductsList';
import { SubcategoriesHeaderList } from './SubcategoriesHeaderList';

/** A category of a market, with a tab and a page of products for each of its sub-categories. */
export function PlaceMarketSubcategoriesList() {
  const { place, category } = useRouteParams(Routes.placeMarketSubcategoriesList);
  const {
    data: subcategories,
    isError,
    refetch,
  } = useGetPlaceMarketCategories({ placeId: place._id, categoryId: category._id });

  if (!subcategories) {
    return (
      <PlaceMarketCategoryLoader
        place={place}
        categoryTitle={category.title}
        status={isError ? 'error' : 'loading'}
        handleReload={refetch}
      />
    );
  }
  // The market's page may count sub-categories that the server no longer has.
  if (subcategories.length === 0) return <CategoryProducts place={place} category={category} />;
  return (
    <PageWrapper customNavigationBar={<PlaceNavigationBar place={place} title={category.title} isTitleAlwaysVisible />}>
      <Pages subcategories={subcategories} place={place} />
      <PlaceCartButton place={place} />
    </PageWrapper>
  );
}

type PagesProps = { subcategories: PlaceCategory[]; place: PlaceRecord };

function Pages({ subcategories, place }: PagesProps) {
  const [activeIndex, setActiveIndex] = useState(0);
  const [built, setBuilt] = useState<ReadonlySet<number>>(() => new Set(aroundPage(0)));
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);

  const activate = (index: number) => {
    if (index === activeIndex) return;
    setActiveIndex(index);
    setBuilt(new Set([...built, ...aroundPage(index)]));
  };
  return (
    <>
      <SubcategoriesHeaderList
        subcategories={subcategories}
        activedIndex={activeIndex}
        onItemClick={(index) => {
          activate(index);
          // Jumps, since sliding there would build every page on the way.
          pager.current?.scrollTo({ x: index * WIDTH_SCREEN, animated: false });
        }}
      />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => activate(Math.round(nativeEvent.contentOffset.x / WIDTH_SCREEN))}
      >
        {subcategories.map((subcategory, index) => (
          <View
            key={subcategory._id}
            role="tabpanel"
            aria-label={subcategory.title}
            aria-hidden={index !== activeIndex}
            importantForAccessibility={index === activeIndex ? 'auto' : 'no-hide-descendants'}
            style={styles.page}
          >
            {built.has(index) ? <ProductsList category={subcategory} place={place} /> : <Loader />}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

/** A page stays once it was built; the ones beside it are there before the person swipes. */
const aroundPage = (index: number): number[] => [index - 1, index, index + 1];

const styles = StyleSheet.create({
  // As high as the pager, in which each page scrolls by itself.
  page: { flexGrow: 1, flexShrink: 1, width: WIDTH_SCREEN },
});
