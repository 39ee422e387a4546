import { useEffect, useState } from 'react';

let announce = () => {};
const stands = new Promise<void>((resolve) => {
  announce = resolve;
});

/**
 * `stands` resolves when the app shows what it was opened for. Code whose work nobody sees yet waits for it: a phone
 * would run that before the first place shows.
 */
export const firstScreen = { stands, announce };

export function useFirstScreenStands(): boolean {
  const [isStanding, setIsStanding] = useState(false);
  useEffect(() => {
    stands.then(() => setIsStanding(true));
  }, []);
  return isStanding;
}
