import { DEFAULT_LIMIT_RESPONSE_SIZE, LISTA_TIPO } from '@/config/constants';
import { type CustomPlacesList, useGetCustomPlaces } from '@/services/hooks';
import { type ListAddress, useListAddress } from '../listAddress';

export const getPlaceUrl = (listaTipo: string): string =>
  listaTipo === LISTA_TIPO.PLACE_CATEGORIA
    ? '/api/places/app/pagined-tag-categoria'
    : '/api/places/app/pagined-tag-busca-v2';

/** What tells a list of places from the others. */
type ListOfPlaces = { listaTipo: string; listaId?: string };

type CustomPlacesOptions = {
  /** False: what has been loaded counts, and nothing is asked. */
  enabled?: boolean;
};

export const customPlacesListOf = (
  { listaTipo, listaId }: ListOfPlaces,
  address: ListAddress | null,
): CustomPlacesList => ({
  url: getPlaceUrl(listaTipo),
  ...address,
  tagCategoria: listaId,
  tagBusca: listaTipo,
  limit: DEFAULT_LIMIT_RESPONSE_SIZE,
  offset: DEFAULT_LIMIT_RESPONSE_SIZE,
});

/** One list's places at the current address. Whoever names the same list, gets the same pages. */
export function useCustomPlaces(list: ListOfPlaces, { enabled = true }: CustomPlacesOptions = {}) {
  const address = useListAddress();
  // Places of the former address are no stand-in.
  return useGetCustomPlaces(customPlacesListOf(list, address), {
    enabled: enabled && address !== null,
    placeholderData: undefined,
  });
}
