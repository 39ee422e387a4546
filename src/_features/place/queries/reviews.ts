import type { Id, PlaceReview } from '@/records';
import { useQuery } from '@/services/cache';
import { Requests } from '@/services/requests';

async function getReviews(placeId: Id): Promise<PlaceReview[]> {
  const { comentarios } = await Requests.getPlaceAvaliacoes(placeId);
  if (!Array.isArray(comentarios)) throw new Error('Reviews should be an array');
  return comentarios;
}

export const usePlaceReviews = (placeId: Id | undefined) =>
  useQuery({
    queryKey: ['GET_PLACE_REVIEWS', placeId],
    queryFn: () => getReviews(placeId as Id),
    enabled: placeId !== undefined,
  });
