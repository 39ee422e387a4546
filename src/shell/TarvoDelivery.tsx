import { useEffect } from 'react';
import { ONE_SIGNAL_DEVSTAGEPROD_APP_ID } from '@/config/constants';
import { push } from '@/platform/push';
import { GalleryOr } from './gallery';
import { Start } from './Start';
import { useUpdatesOnResume } from './useUpdatesOnResume';

export function TarvoDelivery() {
  useUpdatesOnResume();
  useEffect(() => push.setAppId(ONE_SIGNAL_DEVSTAGEPROD_APP_ID), []);
  return (
    <GalleryOr>
      <Start />
    </GalleryOr>
  );
}
