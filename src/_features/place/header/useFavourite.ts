import { useRef, useState } from 'react';
import { checkCategoriesSiglaAndReturnId } from '@/helpers';
import type { PlaceRecord } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { getPlacesFavoritos } from '@/store/actions/placeActions';

/** The heart of a place. It turns when the server has said so, and only then. */
export function useFavourite({ _id, nomeExibicao, tagsCategoria = [], isFavorito = false }: PlaceRecord) {
  const dispatch = useAppDispatch();
  const [isFavourite, setIsFavourite] = useState(isFavorito);
  const [isSaving, setIsSaving] = useState(false);
  const isSending = useRef(false);

  const toggle = async () => {
    if (isSending.current) return;
    isSending.current = true;
    setIsSaving(true);
    const { r } = await Requests.setPlaceFavorito(_id, !isFavourite).catch(() => ({ r: false }));
    isSending.current = false;
    setIsSaving(false);
    if (r !== true) return;
    setIsFavourite(!isFavourite);
    logFirebaseEvent(isFavourite ? 'remove_favorite' : 'add_favorite', {
      brand: nomeExibicao,
      category: checkCategoriesSiglaAndReturnId(tagsCategoria),
    });
    dispatch(getPlacesFavoritos());
  };
  return { isFavourite, isSaving, toggle };
}
