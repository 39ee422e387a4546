import { type ListAddress, useListAddress } from '@/catalogue/listAddress';
import { DEFAULT_LIMIT_RESPONSE_SIZE, LISTA_TIPO } from '@/config/constants';
import type { Id, PlaceListPage, PlaceRecord } from '@/records';
import { useInfiniteQuery, useNextPage, useReloadOnReturn } from '@/services/cache';
import { listOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { coordinate } from '@/store/actions/deliveryArea';
import { sendError } from '@/store/actions/errorActions';
import { arePlacesOutdated } from '@/store/actions/systemActions';

type ListOfPlaces = { listaTipo: string; listaId: string; promotionalCampaignId: Id };

const LIMIT = DEFAULT_LIMIT_RESPONSE_SIZE;

async function getPlaces(list: ListOfPlaces, address: ListAddress, page: number): Promise<PlaceListPage> {
  const { listaTipo, listaId, promotionalCampaignId } = list;
  const { municipioId, bairro } = address;
  const latitude = coordinate(address.latitude);
  const longitude = coordinate(address.longitude);
  const offset = (page - 1) * LIMIT;
  const ask = () => {
    if (listaTipo === LISTA_TIPO.CUPOM) {
      const query = { limit: LIMIT, offset, bairro, municipioId, latitude, longitude };
      return Requests.getPlacesByCoupon({ promotionalCampaignId, ...query });
    }
    const getPage =
      listaTipo === LISTA_TIPO.PLACE_CATEGORIA
        ? Requests.getPlaceByMunicipioIdV2
        : Requests.getPlaceByMunicipioIdAndBairroAndTag;
    const tag = listaTipo === LISTA_TIPO.PLACE_CATEGORIA ? listaId : listaTipo;
    return getPage(municipioId, bairro, tag, LIMIT, offset, latitude, longitude);
  };
  const reply = await ask();
  return { ...reply, data: listOf(reply.data) };
}

/** A place keeps its first position and takes its newest record. */
const getNotDuplicatedPlaces = (pages: PlaceListPage[]): PlaceRecord[] => [
  ...new Map(pages.flatMap(({ data }) => data).map((place) => [place._id, place])).values(),
];

/** The places of a list that is shown above the screens, loaded anew each time that it opens. */
export function usePlacesOfList(list: ListOfPlaces) {
  const dispatch = useAppDispatch();
  const address = useListAddress();
  const query = useInfiniteQuery({
    queryKey: ['PLACES_OF_LIST', list, address],
    queryFn: ({ pageParam: page }) =>
      getPlaces(list, address as ListAddress, page).catch((failure: Error) => {
        const event = 'event: "PlaceListaPersonalizadaScreen.setPlacesCatch()"';
        dispatch(sendError(`${event}\n${failure.message}`, 58));
        throw failure;
      }),
    initialPageParam: 1,
    getNextPageParam({ data, totalCount }, pages) {
      const isLast = data.length === 0 || totalCount === getNotDuplicatedPlaces(pages).length;
      return isLast ? undefined : pages.length + 1;
    },
    enabled: address !== null,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  const { data, isLoading, isError, refetch } = query;
  useReloadOnReturn(() => data && dispatch(arePlacesOutdated()) && refetch());
  return {
    places: getNotDuplicatedPlaces(data?.pages ?? []),
    isLoading,
    // Pages that have arrived stay on show when a later one fails.
    isError: isError && !data,
    reload: refetch,
    ...useNextPage(query),
  };
}
