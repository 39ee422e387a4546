import { useEffect, useState } from 'react';
import { appVersion } from '@/config/appVersion';
import { compareVersions } from '@/helpers';
import type { Hints } from '@/records';
import { checkAppUpdate } from './appUpdateService';

const COMPARE_EVERY = 1000;

/** The offer stands while the server and the store both say so, and falls once the running version has caught up. */
export function useStoreOffer(appUpdate: Hints['appUpdate']) {
  const [hasStoreOffer, setHasStoreOffer] = useState(false);
  const isOffered = Boolean(appUpdate?.isAvailable) && hasStoreOffer;
  const offeredVersion = appUpdate?.version;

  useEffect(() => {
    checkAppUpdate().then(setHasStoreOffer);
  }, []);

  useEffect(() => {
    if (!isOffered) return;
    // Newer scripts may arrive while the offer is on show.
    const timer = setInterval(() => {
      const running = compareVersions(appVersion, offeredVersion);
      if (running === 'EQUAL' || running === 'GREATER') setHasStoreOffer(false);
    }, COMPARE_EVERY);
    return () => clearInterval(timer);
  }, [isOffered, offeredVersion]);

  return { isOffered, withdrawOffer: () => setHasStoreOffer(false) };
}
