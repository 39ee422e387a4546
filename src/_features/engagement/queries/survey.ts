import type { ApiResponse, EggCampaignAnswer } from '@/records';
import { optionalDataOf } from '@/services/dataOf';
import { handleResponseError } from '@/services/errors';
import { useSending } from '@/services/hooks';
import { apiClient } from '@/services/http';
import { campaignLoads } from '@/store/actions/campaignAnswer';

type SurveyReply = Omit<EggCampaignAnswer, 'campanhaPublico'>;

async function postSurveyReply(reply: SurveyReply): Promise<void> {
  const { data } = await apiClient.post<ApiResponse>('/engagement/respostas', {
    campanhaPublico: 'USUARIOS',
    ...reply,
  });
  // Fails for a refusal, also for one without a text: the answer has not been kept.
  optionalDataOf(data);
  campaignLoads.begin();
}

/** Sends one answer at a time; `onKept` runs when the server has it. */
export function usePostSurveyReply() {
  const { isSending, send } = useSending();
  return {
    isSendingReply: isSending,
    sendReply: (reply: SurveyReply, onKept: () => void) =>
      send(() => postSurveyReply(reply).then(onKept, handleResponseError({ methodPath: 'postSurveyReply' }))),
  };
}
