import type { ApiResponse, Id, StartChatResult } from '@/records';
import { client } from './client';

export const chatRequests = {
  startChat: (pedidoCodigo: string, usuarioId: Id, placeId: Id) =>
    client().post<ApiResponse<StartChatResult>>('/chat/start-chat', { pedidoCodigo, usuarioId, placeId }),
};
