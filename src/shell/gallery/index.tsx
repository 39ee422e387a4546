import type { ReactNode } from 'react';

/** The gallery of the UI kit opens in a browser only. */
export const GalleryOr = ({ children }: { children: ReactNode }) => children;
