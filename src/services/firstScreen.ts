import { useEffect, useState } from 'react';

let announce = () => {};
const stands = new Promise<void>((resolve) => {
  announce = resolve;
});

/**
 * The app shows what it was opened for. Code whose work nobody sees yet waits for `stands`: a phone would run it before the
 * first place shows.
 */
export const firstScreen = { stands, announce };

export function useFirstScreenStands(): boolean {
  const [isStanding, setIsStanding] = useState(false);
  useEffect(() => {
    stands.then(() => setIsStanding(true));
  }, []);
  return isStanding;
}
