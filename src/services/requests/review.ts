import type { ApiResponse, EvaluationAnswer, Id, PlaceReviews } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

export const reviewRequests = {
  /** `avaliacaoLojaApp` false: the person may be asked to rate the app too. */
  responderAvaliacao: (avaliacaoId: Id, respostas: EvaluationAnswer[], comentario: string) =>
    client().post<ApiResponse<{ avaliacaoLojaApp: boolean }>>(
      '/avaliacoes/responder/v2',
      { avaliacaoId, respostas, comentario },
      { isLossTold: true },
    ),

  removeAvaliacaoFromPlace: (avaliacaoId: Id) =>
    client().put<ApiResponse>('avaliacoes/excluir-avaliacao', { avaliacaoId }),

  getPlaceAvaliacoes: (placeId: Id) => client().get<PlaceReviews>(serverPath`/avaliacoes/place/${placeId}/app`),
};
