import { GalleryOr } from './gallery';
import { Start } from './Start';
import { useUpdatesOnResume } from './useUpdatesOnResume';

export function TarvoDelivery() {
  useUpdatesOnResume();
  return (
    <GalleryOr>
      <Start />
    </GalleryOr>
  );
}
