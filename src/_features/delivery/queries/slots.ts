import type { Id, PlaceRecord, WorkSchedules } from '@/records';
import { readAgain, type UseQueryOptions, useQuery } from '@/services/cache';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import type { DeliveryChoice } from '../deliveryChoice';

const GET_SCHEDULED_DELIVERIES = 'GET_SCHEDULED_DELIVERIES';

async function getScheduledDeliveries(placeId: Id): Promise<Required<WorkSchedules>> {
  const { data } = await apiClient.get<WorkSchedules>(serverPath`/api/places/app/${placeId}/work-schedules`);
  // A refusal holds no windows either, and would read as a place whose windows are all taken.
  if (!data || typeof data !== 'object' || 'r' in data) throw new Error('Work schedules should be an object');
  return {
    spotlightWorkSchedules: data.spotlightWorkSchedules ?? [],
    availableDays: data.availableDays ?? [],
    daysWorkSchedules: data.daysWorkSchedules ?? {},
  };
}

/**
 * The delivery windows of a place. Its profile, its cart and the choice of a window share one answer a minute, since all ask
 * in the same way:
 *
 *     const { data: slots, isPending } = useGetScheduledDeliveries(place._id, { enabled: canAskForSlots(place) });
 *
 * `isPending` is true until there is an answer, also while nothing is asked. Without an answer a cart has no window to offer,
 * so where `isScheduleOnly(place)` and `!slots?.spotlightWorkSchedules.length` it is not sent, and
 * `NoScheduledDeliverySlotsWarningModal` says why.
 */
export const useGetScheduledDeliveries = (
  placeId: Id,
  options: Partial<UseQueryOptions<Required<WorkSchedules>>> = {},
) =>
  useQuery({
    queryKey: [GET_SCHEDULED_DELIVERIES, placeId],
    queryFn: () => getScheduledDeliveries(placeId),
    staleTime: 60_000,
    structuralSharing: false,
    ...options,
  });

/** Called after a place has refused an order: the chosen window may be taken by now. */
export const refreshSlots = (placeId: Id) => readAgain({ queryKey: [GET_SCHEDULED_DELIVERIES, placeId] });

/** Compares windows by the two values that are sent back with an order. */
function holdsWindow(
  { spotlightWorkSchedules, daysWorkSchedules }: Required<WorkSchedules>,
  { deliveryScheduleAt, startEnd }: NonNullable<DeliveryChoice['scheduleDelivery']>,
): boolean {
  const chosen = JSON.stringify([deliveryScheduleAt, startEnd]);
  const offered = [...spotlightWorkSchedules, ...Object.values(daysWorkSchedules).flat()];
  return offered.some((slot) => JSON.stringify([slot.deliveryScheduleAt, slot.startEnd]) === chosen);
}

type Scheduling = Pick<PlaceRecord, 'scheduleDelivery'> | null | undefined;

export const canAskForSlots = (place: Scheduling): boolean =>
  place?.scheduleDelivery?.isActive === true && place.scheduleDelivery.isAvailable === true;

/** Nothing is delivered at once: an order needs a window. */
export const isScheduleOnly = (place: Scheduling): boolean =>
  place?.scheduleDelivery?.isActive === true && place.scheduleDelivery.isImmediateDelivery === false;

/** What a place has to offer: "none" where orders are not scheduled, "soldOut" only when it has said so itself. */
type SlotsState = 'none' | 'loading' | 'failed' | 'soldOut' | 'open';

export function useSlotsOf(place: PlaceRecord | undefined) {
  const isAsked = canAskForSlots(place);
  const { data, isFetching, refetch } = useGetScheduledDeliveries(place?._id ?? '', { enabled: isAsked });
  const state = (): SlotsState => {
    if (!isAsked) return isScheduleOnly(place) ? 'soldOut' : 'none';
    if (!data) return isFetching ? 'loading' : 'failed';
    return data.spotlightWorkSchedules.length > 0 ? 'open' : 'soldOut';
  };
  return {
    slots: data,
    state: state(),
    isFetching,
    reload: () => void refetch(),
    /** Whether the place no longer offers the chosen window. Until the server has answered, it counts as offered. */
    isLost({ scheduleDelivery }: DeliveryChoice): boolean {
      if (!scheduleDelivery || !place) return false;
      return isAsked ? data !== undefined && !holdsWindow(data, scheduleDelivery) : true;
    },
  };
}
