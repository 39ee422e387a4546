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

/** Lets content beyond the screen's edges wait until the screen itself is drawn: `useIsScreenDrawn() && <Rest />`. */
export const useIsScreenDrawn = arePicturesDrawnAside ? useIsPainted : useHasPictures;
