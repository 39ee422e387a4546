import type { ReactNode } from 'react';
import { lazyScreen } from '@/_components/lazyScreen';
import { ENV } from '@/config/constants';

const Gallery = lazyScreen(() => import('@/_components/gallery'), 'Gallery', null);

/** "?gallery=dialog" shows that part of the UI kit in all its states, outside production. */
const section = ENV === 'PROD' ? null : new URLSearchParams(globalThis.location?.search).get('gallery');

export const GalleryOr = ({ children }: { children: ReactNode }) =>
  section === null ? children : <Gallery section={section} />;
