import { useCustomPlaces } from '@/catalogue/places/customPlaces';

const SCHEDULED_DELIVERY = 'SCHEDULED_DELIVERY';

export const SCHEDULED_PLACES = { listaTipo: SCHEDULED_DELIVERY, listaId: SCHEDULED_DELIVERY };

/** How many places deliver at a time that the person chooses, as far as the first page of their list tells. */
export function useScheduledPlaces() {
  const { data, isLoading } = useCustomPlaces(SCHEDULED_PLACES);
  return { isLoading, count: data?.pages[0]?.length ?? 0 };
}
