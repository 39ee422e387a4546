import type { ApiResponse, ChatFeedbackRequest, Id } from '@/records';
import { useMutation } from '@/services/cache';
import { optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';

type ChatFeedback = {
  chatId: Id;
  /** 1 to 5; 0: the person does not want to rate. */
  feedbackRate: number;
  feedbackDescription?: string;
  orderId: Id;
};

async function postChatFeedback({ chatId, feedbackRate, feedbackDescription, orderId }: ChatFeedback): Promise<void> {
  const request: ChatFeedbackRequest = { feedbackRate, feedbackDescription, pedidoId: orderId };
  const { data: reply } = await apiClient.post<ApiResponse>(serverPath`/chat/${chatId}/feedback`, request);
  optionalDataOf(reply);
}

export const usePostChatFeedback = () =>
  useMutation({
    mutationFn: (feedback: ChatFeedback) =>
      postChatFeedback(feedback).catch(handleResponseError({ methodPath: 'postChatFeedback' })),
  });
