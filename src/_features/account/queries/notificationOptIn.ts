import { useState } from 'react';
import type { Id, NotificationOptIn } from '@/records';
import { queryClient } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { sendOnce } from '@/services/http/lostReply';
import { Requests } from '@/services/requests';
import { useAppDispatch } from '@/store';
import { currentSession, type Session } from '@/store/actions/auth/session';
import { tellFailure } from '@/store/actions/noticeActions';
import { useReportedQuery } from '@/store/useReportedQuery';

export type Channel = Exclude<keyof NotificationOptIn, 'notificacao'>;

const readOptIn = async (usuarioId: Id) => dataOf(await Requests.getUsersNotifications(usuarioId));

const reportText = (step: string, failure: unknown) => `${step} ${(failure as Error).message}`;

/** The person's last change under way, with the record that comes of it. It outlives the screen that began it. */
const changes = new WeakMap<Session, Promise<NotificationOptIn | undefined>>();

/** Through which channels the person hears of offers. The record shows what the server last confirmed. */
export function useNotificationOptIn(usuarioId: Id) {
  const queryKey = ['GET_NOTIFICATION_OPT_IN', usuarioId];
  const { data, isError, isFetching, refetch } = useReportedQuery<NotificationOptIn>({
    queryKey,
    async queryFn() {
      await changes.get(currentSession());
      return readOptIn(usuarioId);
    },
    gcTime: 0,
    step: 'NotificacoesScreen.getUsersNotifications()',
    code: 33,
    reportText,
  });
  const dispatch = useAppDispatch();
  const [changing, setChanging] = useState<Channel[]>([]);

  /** The record is written whole: each change waits for the one before, and builds upon what came of it. */
  const change = (channel: Channel, isWanted: boolean) => {
    const session = currentSession();
    const write = async (confirmed: NotificationOptIn | undefined) => {
      if (!confirmed) return confirmed;
      const changed = { ...confirmed, [channel]: isWanted };
      const isSaved = await sendOnce(
        () => Requests.sendUsersNotifications(usuarioId, changed),
        async () => (await readOptIn(usuarioId))[channel] === isWanted,
      ).then(
        ({ r }) => r,
        () => false,
      );
      if (isSaved) {
        // A reading that began before the change would bring the old value back.
        await queryClient.cancelQueries({ queryKey });
        queryClient.setQueryData(queryKey, changed);
      } else dispatch(tellFailure());
      setChanging((channels) => channels.filter((one) => one !== channel));
      return isSaved ? changed : confirmed;
    };
    setChanging((channels) => [...channels, channel]);
    const confirmed = queryClient.getQueryData<NotificationOptIn>(queryKey);
    const outcome = (changes.get(session) ?? Promise.resolve(confirmed)).then(write);
    changes.set(session, outcome);
    outcome.finally(() => changes.get(session) === outcome && changes.delete(session));
  };

  return { optIn: data, isError: isError && !isFetching, reload: refetch, changing, change };
}
