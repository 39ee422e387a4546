import { checkCategoriesSiglaAndReturnId } from '@/helpers';
import type { Id, PlaceRecord } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { queryClient, skipToken, useMutation, useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { setIsLoginToPurchaseModalVisible } from '@/store/actions/authActions';
import { tellFailure } from '@/store/actions/noticeActions';
import { getPlacesFavoritos } from '@/store/actions/placeActions';

const keyOf = (placeId: Id) => ['IS_FAVOURITE', placeId];

/** Takes `isFavorito` from a place's record, unless the person has changed it since the record was asked for. */
export function keepFavourite({ _id, isFavorito = false }: PlaceRecord, askedAt: number): void {
  const turnedAt = queryClient.getQueryState(keyOf(_id))?.dataUpdatedAt ?? 0;
  if (turnedAt <= askedAt) queryClient.setQueryData(keyOf(_id), isFavorito);
}

/** Whether a place is a favourite, for all of its screens. A change shows once the server has confirmed it. */
export function useFavourite({ _id, nomeExibicao, tagsCategoria = [], isFavorito = false }: PlaceRecord) {
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ auth }) => auth.visitanteLogado);
  const { data: isFavourite } = useQuery({ queryKey: keyOf(_id), queryFn: skipToken, initialData: isFavorito });
  const { mutate, isPending } = useMutation({
    mutationKey: keyOf(_id),
    async mutationFn(isWanted: boolean) {
      const { r } = await Requests.setPlaceFavorito(_id, isWanted);
      if (r !== true) {
        dispatch(isGuest ? setIsLoginToPurchaseModalVisible({ isVisible: true }) : tellFailure());
        return;
      }
      queryClient.setQueryData(keyOf(_id), isWanted);
      logFirebaseEvent(isWanted ? 'add_favorite' : 'remove_favorite', {
        brand: nomeExibicao,
        category: checkCategoriesSiglaAndReturnId(tagsCategoria),
      });
      dispatch(getPlacesFavoritos());
    },
    onError: () => void dispatch(tellFailure()),
  });
  const toggle = () => {
    if (queryClient.isMutating({ mutationKey: keyOf(_id) }) === 0) mutate(!isFavourite);
  };
  return { isFavourite, isSaving: isPending, toggle };
}
