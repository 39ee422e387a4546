import { useEffect, useState } from 'react';
import { GeneralError } from '@/_components';
import { HomeSkeleton } from '../HomeSkeleton';

type PlacesNotLoadedProps = { onRetry: () => void };

/** Right after an address was chosen its load has yet to begin. */
const CERTAIN_AFTER = 400;

export function PlacesNotLoaded({ onRetry }: PlacesNotLoadedProps) {
  const [isCertain, setIsCertain] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsCertain(true), CERTAIN_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return isCertain ? <GeneralError buttonText="recarregar" onButtonPress={onRetry} /> : <HomeSkeleton />;
}
