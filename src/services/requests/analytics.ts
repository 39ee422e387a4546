import type { Id } from '@/records';
import { serverPath } from '@/services/http/serverPath';
import { client } from './client';

/** Records of what people do; nobody reads the answers. */
export const analyticsRequests = {
  registerAnalytic: (event: string, data: object = {}) => client().post<unknown>('/analytics/app', { event, data }),

  registraExecutionException: (data: string) => client().post<unknown>('/analytics/app/log-error', { data }),

  registraLigarParaPlace: (placeId: Id, screen: string, motivo?: string) =>
    client().post<unknown>(serverPath`/analytics/ligar-para-place/${placeId}`, { screen, motivo }),

  registraVisitanteEntradaApp: () => client().get<unknown>('/analytics/visitante-entrada-app'),

  registraUsuarioPressionouAtualizarApp: () => client().post<unknown>('analytics/app/update-app-version'),
};
