import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { sendFirebaseAnalytics } from '@/services/analytics';
import { useAfterPaint } from '@/services/hooks';
import type { PlaceProfileParams } from '@/services/navigation/routeParams';
import { useAppDispatch, useAppSelector } from '@/store';
import { registerPlaceAnalytics } from '@/store/actions/placeActions';

/** Records who looks at a place and from where they came: for the analytics at every return to it, at the server once. */
export function useRegisterPlaceAnalytics({ place, ...opener }: PlaceProfileParams): void {
  const dispatch = useAppDispatch();
  const address = useAppSelector(({ location }) => location.destinoEntrega);
  // The address when the place was opened, whatever changes while it is on show.
  const [view] = useState(() => ({
    municipioId: address?.municipioId,
    municipioNome: address?.municipio?.nome,
    municipioUf: address?.municipio?.uf,
    viewSource: opener.listType,
    viewPosition: opener.positionInList,
    viewAux: opener.viewAux || opener.listName || (false as const),
  }));

  const sendView = useCallback(() => {
    sendFirebaseAnalytics({
      event: 'view_place',
      params: {
        placeId: place._id,
        placeNomeExibicao: place.nomeExibicao,
        placeAvaliacaoNota: place.notaAvaliacao,
        ...view,
      },
    });
  }, []);
  useFocusEffect(sendView);

  useAfterPaint(() => {
    const { clickSourceList, categoryInitials, searchTerm, listName, listType, positionInList } = opener;
    dispatch(
      registerPlaceAnalytics({
        place,
        clickSourceList,
        categoryInitials,
        searchTerm,
        listName,
        listType,
        positionInList,
        ...view,
      }),
    );
  });
}
