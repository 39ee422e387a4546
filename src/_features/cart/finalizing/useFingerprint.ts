import { useEffect, useState } from 'react';
import { getFingerprint } from '@/platform/fingerprint';

/** Milliseconds. After them an order goes out without it. */
const LIMIT = 4000;

/** This device's fingerprint, which goes with what is paid online. */
export function useFingerprint(isPaidOnline: boolean) {
  const [fingerprint, setFingerprint] = useState<string>();
  const [isPreparing, setIsPreparing] = useState(false);

  useEffect(() => {
    if (!isPaidOnline || fingerprint) return;
    let isWanted = true;
    const free = () => isWanted && setIsPreparing(false);
    const timer = setTimeout(free, LIMIT);
    setIsPreparing(true);
    getFingerprint()
      .then((text) => isWanted && setFingerprint(text))
      .catch(() => {})
      .finally(free);
    return () => {
      isWanted = false;
      clearTimeout(timer);
      setIsPreparing(false);
    };
  }, [isPaidOnline]);

  return { fingerprint, isPreparing };
}
