import { useRef, useState } from 'react';
import { useReportedQuery } from '@/_features/place/queries/useReportedQuery';
import type { Id, NotificationOptIn } from '@/records';
import { queryClient } from '@/services/cache';
import { dataOf } from '@/services/dataOf';
import { Requests } from '@/services/requests';
import { currentSession } from '@/store/actions/auth/session';

export type Channel = Exclude<keyof NotificationOptIn, 'notificacao'>;

const reportText = (step: string, failure: unknown) => `${step} ${(failure as Error).message}`;

/** Through which channels the person hears of offers. The record shows what the server last confirmed. */
export function useNotificationOptIn(usuarioId: Id) {
  const queryKey = ['GET_NOTIFICATION_OPT_IN', usuarioId];
  const { data, isError, isFetching, refetch } = useReportedQuery<NotificationOptIn>({
    queryKey,
    queryFn: async () => dataOf(await Requests.getUsersNotifications(usuarioId)),
    gcTime: 0,
    step: 'NotificacoesScreen.getUsersNotifications()',
    code: 33,
    reportText,
  });
  const [changing, setChanging] = useState<Channel[]>([]);
  const lastChange = useRef<Promise<NotificationOptIn | undefined>>(undefined);

  /** The record is written whole: each change waits for the one before, and builds upon what came of it. */
  const change = (channel: Channel, isWanted: boolean) => {
    const session = currentSession();
    const write = async (confirmed: NotificationOptIn | undefined) => {
      if (!confirmed || !session.isCurrent()) return confirmed;
      const changed = { ...confirmed, [channel]: isWanted };
      const isSaved = await Requests.sendUsersNotifications(usuarioId, changed).then(
        ({ r }) => r,
        () => false,
      );
      if (isSaved) queryClient.setQueryData(queryKey, changed);
      setChanging((channels) => channels.filter((one) => one !== channel));
      return isSaved ? changed : confirmed;
    };
    setChanging((channels) => [...channels, channel]);
    lastChange.current = (lastChange.current ?? Promise.resolve(data)).then(write);
  };

  return { optIn: data, isError: isError && !isFetching, reload: refetch, changing, change };
}
