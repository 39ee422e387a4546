import { useState } from 'react';
import { useIsOpen } from '@/services/hooks';
import { useAppDispatch } from '@/store';
import { currentSession } from '@/store/actions/auth/session';
import { tellFailure } from '@/store/actions/noticeActions';

/**
 * For a screen that says by itself why a press has failed. Who has left it meanwhile reads that in a notice, and does
 * not take the change for saved:
 *
 *     const sayFailure = useSayFailure(setError);
 */
export function useSayFailure(sayHere: (text: string) => void): (text: string) => void {
  const dispatch = useAppDispatch();
  const isOpen = useIsOpen();
  const [session] = useState(currentSession);
  return (text) => {
    if (isOpen()) sayHere(text);
    else if (session.isCurrent()) dispatch(tellFailure(text));
  };
}
