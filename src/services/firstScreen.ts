import { useEffect, useState } from 'react';

let announce = () => {};
const stands = new Promise<void>((resolve) => {
  announce = resolve;
});

/**
 * `stands` resolves when the app shows what it was opened for. Work that nobody sees waits for it, since it would delay
 * that.
 */
export const firstScreen = { stands, announce };

export function useFirstScreenStands(): boolean {
  const [isStanding, setIsStanding] = useState(false);
  useEffect(() => {
    stands.then(() => setIsStanding(true));
  }, []);
  return isStanding;
}
