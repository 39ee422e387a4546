import { startTransition, useDeferredValue, useEffect, useState } from 'react';
import { arePicturesDrawnAside, pictures } from '@/platform/pictures';

const useIsPainted = () => useDeferredValue(true, false);

function useHasPictures(): boolean {
  const [hasPictures, setHasPictures] = useState(false);
  useEffect(() => {
    pictures.stand().then(() => startTransition(() => setHasPictures(true)));
  }, []);
  return hasPictures;
}

/** What lies beyond the screen's edges comes after what is on it: `useIsScreenDrawn() && <Rest />`. */
export const useIsScreenDrawn = arePicturesDrawnAside ? useIsPainted : useHasPictures;
