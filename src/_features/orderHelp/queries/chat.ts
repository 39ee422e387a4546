import { useState } from 'react';
import { stringifyQueryString } from '@/helpers';
import type { ApiResponse, ChatObject, Id, StartChatRequest, StartChatResult } from '@/records';
import { PERSONAL, type UseMutationOptions, type UseQueryOptions, useMutation, useQuery } from '@/services/cache';
import { dataOf, optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';
import { latestOnly } from '@/services/latest';
import { useAppDispatch } from '@/store';
import { updateUnreadInState } from '@/store/actions/orderActions';

type ChatOfOrder = { placeId: Id; orderCode: string; userId: Id };

const POST_VERIFY_CHAT_STATUS_KEY = 'POST_VERIFY_CHAT_STATUS_KEY';

const FRESH_FOR = 30_000;

async function postVerifyChatStatus({ placeId, orderCode, userId }: ChatOfOrder): Promise<ChatObject | null> {
  const path = serverPath`/chat/${userId}/${placeId}/verify-chat-open`;
  const query = stringifyQueryString({ pedidoCodigo: orderCode });
  const { data: reply } = await apiClient.post<ApiResponse<ChatObject>>(`${path}?${query}`);
  const answer = optionalDataOf(reply);
  return answer?.chat ? answer : null;
}

const MOST_UNREAD = 99;

/** How many messages are new to the person: what they wrote last themselves does not count. */
export function unreadIn(chat: ChatObject | null | undefined): number {
  const { senderId, quantityOfUnreadMessages = 0 } = chat?.unreadMessages ?? {};
  return chat?.usuario?._id === senderId ? 0 : Math.min(quantityOfUnreadMessages, MOST_UNREAD);
}

/** The chat that is open about an order, or null. Also updates the number of unread messages in the list of orders. */
export const usePostVerifyChatStatus = (
  order: ChatOfOrder,
  options: Partial<UseQueryOptions<ChatObject | null>> = {},
) => {
  const dispatch = useAppDispatch();
  const [requests] = useState(latestOnly);
  return useQuery({
    queryKey: [POST_VERIFY_CHAT_STATUS_KEY, order],
    async queryFn() {
      const request = requests.begin();
      const chat = await postVerifyChatStatus(order).catch(handleResponseError({ methodPath: 'postVerifyChatStatus' }));
      if (request.isCurrent()) dispatch(updateUnreadInState(order.orderCode, unreadIn(chat)));
      return chat;
    },
    staleTime: FRESH_FOR,
    meta: PERSONAL,
    ...options,
  });
};

async function postStartChat({ placeId, orderCode, userId }: ChatOfOrder): Promise<StartChatResult> {
  const request: StartChatRequest = { pedidoCodigo: orderCode, usuarioId: userId, placeId };
  const { data: reply } = await apiClient.post<ApiResponse<StartChatResult>>('/chat/start-chat', request);
  return dataOf(reply);
}

export const usePostStartChat = (options: UseMutationOptions<StartChatResult, Error, ChatOfOrder>) =>
  useMutation({
    mutationFn: (order: ChatOfOrder) =>
      postStartChat(order).catch(handleResponseError({ methodPath: 'postStartChat' })),
    ...options,
  });
