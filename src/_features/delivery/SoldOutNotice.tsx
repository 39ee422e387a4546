import { useState } from 'react';
import type { PlaceRecord } from '@/records';
import { useAppDispatch } from '@/store';
import { NoScheduledDeliverySlotsWarningModal } from './NoScheduledDeliverySlotsWarningModal';
import { canAskForSlots, isScheduleOnly, useGetScheduledDeliveries } from './queries/slots';
import { registerSoldOutNotice } from './registerSoldOutNotice';

type SoldOutNoticeProps = {
  /** Missing until it has loaded. The notice stays in the tree meanwhile, or it would come again with every reload. */
  place?: PlaceRecord;
};

/** Opens by itself over a place's profile, each time that a place which only delivers by schedule comes to be sold out. */
export function SoldOutNotice({ place }: SoldOutNoticeProps) {
  const dispatch = useAppDispatch();
  const { data: slots } = useGetScheduledDeliveries(place?._id ?? '', { enabled: canAskForSlots(place) });
  // Only an answer can say so: a request that failed says nothing about the windows.
  const isSoldOut = isScheduleOnly(place) && slots?.spotlightWorkSchedules.length === 0;
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isSoldOut) setIsClosed(false);

  const close = () => {
    setIsClosed(true);
    if (place) dispatch(registerSoldOutNotice(place._id));
  };
  return <NoScheduledDeliverySlotsWarningModal visible={isSoldOut && !isClosed} onClose={close} />;
}
