import type { ApiResponse, EggCampaign, EggCampaignAnswer, Id } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const campaignRequests = {
  /** The next campaign for this person in this city; an empty `data` means that there is none. */
  getEggCampaings: (userId: Id, cityId: Id) =>
    client().get<ApiResponse<EggCampaign>>(
      serverPath`/engagement/campanhas/usuario/${userId}/municipio/${cityId}/next`,
    ),

  sendEggCampaingsNPSAnswer: (answer: EggCampaignAnswer) => client().post<ApiResponse>('/engagement/respostas', answer),
};
