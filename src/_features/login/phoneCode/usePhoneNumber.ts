import { useEffect, useState } from 'react';
import { localStorageItems } from '@/services/storage';

/** The number that the code went to: the one that the screen was opened with, else the one that the phone remembers. */
export function usePhoneNumber(given: string | undefined): string {
  const [stored, setStored] = useState('');
  useEffect(() => {
    if (given) return;
    localStorageItems.numeroCelular.get().then(
      (phone) => setStored(phone ?? ''),
      () => {},
    );
  }, [given]);
  return given ?? stored;
}
