import { lazy, type ReactNode, Suspense } from 'react';
import { ENV } from '@/config/constants';

const Gallery = lazy(async () => ({ default: (await import('@/_components/gallery')).Gallery }));

/** "?gallery=dialog" shows that part of the UI kit in all its states, outside production. */
const section = ENV === 'PROD' ? null : new URLSearchParams(globalThis.location?.search).get('gallery');

export const GalleryOr = ({ children }: { children: ReactNode }) =>
  section === null ? (
    children
  ) : (
    <Suspense>
      <Gallery section={section} />
    </Suspense>
  );
