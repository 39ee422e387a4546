import { useState } from 'react';
import { useIsOpen } from '@/services/hooks';
import { useAppDispatch } from '@/store';
import { currentSession } from '@/store/actions/auth/session';
import { tellFailure } from '@/store/actions/noticeActions';

/**
 * For a screen that says by itself why a press has failed. A person who has left it meanwhile reads that in a notice:
 * without it they would think that the change was saved.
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
