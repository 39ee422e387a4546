import type { Id } from '@/records';
import { handleResponseError } from '@/services/errors';
import { apiClient } from '@/services/http';
import { serverPath } from '@/services/http/serverPath';

const ignore = () => undefined;

type Call = { placeId: Id; screen: string; reason?: string };

/** Nobody waits for the record of a call, and the person never hears of its failure. */
export const postCallPlaceAnalytic = ({ placeId, screen, reason }: Call): Promise<unknown> =>
  apiClient
    .post(serverPath`/analytics/ligar-para-place/${placeId}`, { screen, motivo: reason })
    .catch(handleResponseError({ methodPath: 'postCallPlaceAnalytic' }))
    .catch(ignore);

type ChatStart = { placeId: Id; screen: string; reason: string; cityId?: Id; orderId: Id };

export const postStartChatAnalytic = ({ placeId, screen, reason, cityId, orderId }: ChatStart): Promise<unknown> =>
  apiClient
    .post(serverPath`/analytics/chat-pedido/${orderId}`, { screen, motivo: reason, municipioId: cityId, placeId })
    .catch(handleResponseError({ methodPath: 'postStartChatAnalytic' }))
    .catch(ignore);

/** Records that the chat has not solved the problem, and the person turns to the staff. */
export const postRegisterExternalHelpChat = ({ orderId, reason }: { orderId: Id; reason: string }): Promise<unknown> =>
  apiClient
    .post(serverPath`/analytics/register-external-help-chat/${orderId}`, { motivo: reason })
    .catch(handleResponseError({ methodPath: 'postRegisterExternalHelpChat' }))
    .catch(ignore);
