import type { Id, PlaceOpeningDay } from '@/records';
import { optionalDataOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { useReportedQuery } from '@/store/useReportedQuery';

async function getPlaceSchedule(placeId: Id): Promise<PlaceOpeningDay[]> {
  const days = optionalDataOf(await Requests.getPlaceSchedule(placeId));
  // A place without hours may answer with nothing at all.
  return Array.isArray(days) ? days : [];
}

export const usePlaceSchedule = (placeId: Id) =>
  useReportedQuery({
    queryKey: ['GET_PLACE_SCHEDULE', placeId],
    queryFn: () => getPlaceSchedule(placeId),
    step: 'PlaceInfoTabAboutPlace.getPlaceSchedule()',
    reportText: (step, failure) => `${step}. ${(failure as Error).message}`,
    code: 71,
  });
