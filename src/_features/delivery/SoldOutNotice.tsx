import { useState } from 'react';
import type { PlaceRecord } from '@/records';
import { useAppDispatch } from '@/store';
import { NoScheduledDeliverySlotsWarningModal } from './NoScheduledDeliverySlotsWarningModal';
import { canAskForSlots, isScheduleOnly, useGetScheduledDeliveries } from './queries/slots';
import { registerSoldOutNotice } from './registerSoldOutNotice';

type SoldOutNoticeProps = {
  /** Missing while it loads. The notice stays in the tree all the same: else it would open again after every reload. */
  place?: PlaceRecord;
};

/** Opens by itself over a place's profile, each time that a place which only delivers by schedule comes to be sold out. */
export function SoldOutNotice({ place }: SoldOutNoticeProps) {
  const dispatch = useAppDispatch();
  const { data: slots } = useGetScheduledDeliveries(place?._id ?? '', { enabled: canAskForSlots(place) });
  // An answer alone tells that all windows are taken: a failed request says nothing about them.
  const isSoldOut = isScheduleOnly(place) && slots?.spotlightWorkSchedules.length === 0;
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isSoldOut) setIsClosed(false);

  const close = () => {
    setIsClosed(true);
    if (place) dispatch(registerSoldOutNotice(place._id));
  };
  return <NoScheduledDeliverySlotsWarningModal visible={isSoldOut && !isClosed} onClose={close} />;
}
