import { dayjs } from '@/config/dates';
import type { ScheduledDeliverySlot } from '@/records';

/** When an order comes, or is picked up: a window that the place offers, or as soon as it is ready. */
export type DeliveryChoice = Pick<ScheduledDeliverySlot, '_id' | 'dayName' | 'dayNumber' | 'monthName' | 'schedule'> & {
  /** Sent back with the order, unchanged. Missing for a delivery as soon as the order is ready. */
  scheduleDelivery?: Pick<ScheduledDeliverySlot, 'deliveryScheduleAt' | 'startEnd'>;
  /** The chosen window was taken back by the place: the person has to choose again. */
  isLost?: true;
};

export const STANDARD_DELIVERY: DeliveryChoice = {
  _id: '',
  dayName: 'Hoje',
  dayNumber: dayjs().format('D'),
  monthName: dayjs().format('MMMM'),
  schedule: '',
};

/** Takes the place of a lost window. The person chooses again: somebody who wanted a later hour may not want it now. */
export const LOST_DELIVERY: DeliveryChoice = { ...STANDARD_DELIVERY, isLost: true };

/** A window that lacks what the server needs back is ordered as a delivery without one. */
export function choiceOf(slot: ScheduledDeliverySlot): DeliveryChoice {
  const { deliveryScheduleAt, startEnd } = slot;
  return { ...slot, ...(deliveryScheduleAt && startEnd ? { scheduleDelivery: { deliveryScheduleAt, startEnd } } : {}) };
}
