import { LISTA_TIPO } from '@/config/constants';
import { navigate } from '@/services/navigation';
import type { PlaceListType } from '@/services/navigation/routes';
import { Routes } from '@/services/navigation/routes';

/** The places that take part in the fidelity card, for a list of them. */
export const FIDELITY_PLACES = { listaTipo: LISTA_TIPO.FIDELITY_CARD };

/** Opens the screen with those places. */
export const openFidelityPlaces = (clickSource: string, listType: PlaceListType): void =>
  navigate(Routes.placeListaPersonalizada, {
    listaNome: 'Cartão Fidelidade',
    listaTipo: LISTA_TIPO.FIDELITY_CARD,
    listaId: LISTA_TIPO.FIDELITY_CARD,
    clickSource,
    listType,
  });
