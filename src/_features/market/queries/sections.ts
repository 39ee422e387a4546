import { isInStock } from '@/catalogue/products/productRules';
import type { Id, PlaceCategory, PlaceProduct } from '@/records';
import { dataOf, listOf } from '@/services/dataOf';
import { PLACE_MARKET, Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch } from '@/store';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { useReportedQuery } from '@/store/useReportedQuery';

type Sections = {
  categories: PlaceCategory[];
  /** The promotions could not be loaded. False for a market that has none. */
  arePromotionsMissing: boolean;
};

const NONE: Sections = { categories: [], arePromotionsMissing: false };

/** What a market has on offer, as if it were a category of its own. */
const promotionsSection = (data: PlaceProduct[]): PlaceCategory => ({
  _id: PLACE_MARKET.PROMOTION_SECTION_ID,
  title: 'PROMOÇÃO',
  data,
  productsCount: data.length,
  sizeCategoryTree: 0,
});

/** Undefined when the promotions can't be loaded. That is reported, and the catalogue shows without them. */
const getPromotionalProducts =
  (placeId: Id): AppThunk<Promise<PlaceProduct[] | undefined>> =>
  async (dispatch) => {
    try {
      return listOf(await Requests.getProdutosEmPromocaoByPlaceId(placeId)).filter(isInStock);
    } catch (failure) {
      dispatch(sendError(eventFailureText('usePlaceGetMarketCategories.getPromotionalProducts()', failure), 75));
      return undefined;
    }
  };

/** Everything at once: sections that came one after the other would push away what the person is reading. */
const getSections =
  (placeId: Id): AppThunk<Promise<Sections>> =>
  async (dispatch) => {
    const [market, promotions] = await Promise.all([
      Requests.getPlaceMarketCategories(placeId),
      dispatch(getPromotionalProducts(placeId)),
    ]);
    const sections = dataOf(market, Array.isArray);
    return {
      categories: promotions?.length ? [promotionsSection(promotions), ...sections] : sections,
      arePromotionsMissing: promotions === undefined,
    };
  };

/** A market's catalogue in sections, each with its first products, and the promotions before them. */
export function usePlaceMarketGetCategories({ placeId, enabled }: { placeId: Id; enabled: boolean }) {
  const dispatch = useAppDispatch();
  const {
    data = NONE,
    isLoading,
    isError,
    refetch,
  } = useReportedQuery({
    queryKey: ['GET_MARKET_SECTIONS', placeId],
    queryFn: () => dispatch(getSections(placeId)),
    step: 'usePlaceGetMarketCategories.getPlaceMarketCategories()',
    code: 73,
    enabled,
  });
  return {
    ...data,
    categoriesLoading: isLoading,
    categoriesError: isError,
    getPlaceMarketCategories: refetch,
  };
}
