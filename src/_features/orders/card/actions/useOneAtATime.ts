import { useSending } from '@/services/hooks';

/** Runs an action of the person's. While it lasts, another press sends nothing. */
export function useOneAtATime(action: () => Promise<void>): [run: () => Promise<void>, isRunning: boolean] {
  const { isSending, send } = useSending();
  return [() => send(action), isSending];
}
