import { useEffect, useState, useSyncExternalStore } from 'react';
import { useIsWindowOpen } from '@/_components/modalWindow';
import { useFirstScreenStands } from '@/services/firstScreen';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';

type Turn = object;

/** In their order: the first one may show. */
let turns: Turn[] = [];
const listeners = new Set<() => void>();

function change(next: Turn[]): void {
  turns = next;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Milliseconds in which a window leaves the screen. */
const LEAVING = 600;

/**
 * Prompts that open by themselves over the home wait for one another: an iPhone that is asked for two windows at once may
 * show none, and take no more presses. A prompt joins by asking whether it may show:
 *
 *     const [hasNews, setHasNews] = useState(true);
 *     const isShown = usePromptTurn(hasNews);
 *     return <DialogWarning visible={isShown} handleClose={() => setHasNews(false)} />;
 *
 * It keeps its turn until it has nothing to say any more; the next one comes when its window has gone. What a press opens
 * needs no turn, and no prompt comes up over it.
 */
export function usePromptTurn(hasSomethingToSay: boolean): boolean {
  const [turn, setTurn] = useState<Turn>();
  const current = useSyncExternalStore(subscribe, () => turns[0]);
  const isHomeOnShow = useAppSelector(({ nav }) => nav.screenAtual?.routeName === Routes.placeLista);
  const canPrompt = useFirstScreenStands();
  const isSomethingOpen = useIsWindowOpen();
  const [isUp, setIsUp] = useState(false);

  useEffect(() => {
    if (!hasSomethingToSay) return;
    const mine = {};
    setTurn(mine);
    change([...turns, mine]);
    return () => void setTimeout(() => change(turns.filter((one) => one !== mine)), LEAVING);
  }, [hasSomethingToSay]);

  const isItsTurn = hasSomethingToSay && turn !== undefined && turn === current && canPrompt;
  const isShown = isItsTurn && isHomeOnShow && (isUp || !isSomethingOpen);
  if (isShown !== isUp) setIsUp(isShown);
  return isShown;
}
