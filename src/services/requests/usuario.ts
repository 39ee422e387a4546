import { appVersion } from '@/config/appVersion';
import { stringifyQueryString } from '@/helpers';
import type {
  AccountExclusionRequest,
  ApiResponse,
  CheckInInfo,
  DeliveryAddress,
  Id,
  NotificationOptIn,
  OnlinePaymentFilter,
  UserFeedbackMessage,
  Usuario,
  UsuarioDadosBasicos,
  UsuarioNotificationInfo,
  VisitanteInfo,
  VisitanteTokenReply,
} from '@/records';
import { booleanOf } from '@/services/dataOf';
import type { RequestOptions } from '@/services/http/HttpClientAdapter';
import { serverPath } from '@/services/http/serverPath';
import { client, type Refusal } from './client';

export const usuarioRequests = {
  /** Checks the given token, whatever the client holds; an empty body means that there is no such session. */
  getUsuarioByToken: (token: string, options?: Pick<RequestOptions, 'isTokenCheck' | 'isLossTold'>) =>
    client().get<Usuario | Refusal | undefined>('/usuarios/token', {
      ...options,
      headers: { appVersion, noHandler: true, Authorization: `Bearer ${token}` },
    }),

  getVisitanteToken: (info: VisitanteInfo) =>
    client().post<ApiResponse<VisitanteTokenReply>>('/usuarios/visitante-token-v2', { info }, { isTokenCheck: true }),

  /** Checks the given guest token, whatever the client holds. */
  validaVisitanteToken: (token: string) =>
    client().get<ApiResponse<Pick<VisitanteTokenReply, 'visitantId'>>>('/usuarios/visitante-token-v2/valida', {
      headers: { appVersion, Authorization: `Bearer ${token}` },
      isTokenCheck: true,
    }),

  userCheckIn: (info: CheckInInfo) => client().post<unknown>('/usuarios/check-in', { info }),

  setUsuarioNotificationInfo: (notification: UsuarioNotificationInfo) =>
    client().post<unknown>('/usuarios/notification', { notification }),

  setUsuarioLocationInfo: (municipioId: Id, municipioNome: string, municipioUf: string) =>
    client().post<unknown>('/usuarios/locate', { municipioId, municipioNome, municipioUf }),

  setUsuarioHasSeenPrivacyPolitic: () => client().post<unknown>('/usuarios/politica-privacidade'),

  /** The server wants the answer twice: the second one is always the opposite of the first. */
  sendUserSrcAcceptation: (aceitouAnaliseScr: boolean, naoAceitouAnaliseScr: boolean, userId: Id) =>
    client().post<ApiResponse>(serverPath`/usuarios/${userId}/aceitar-analise-scr`, {
      aceitouAnaliseScr,
      naoAceitouAnaliseScr,
    }),

  setCouponActive: () => client().put<ApiResponse>('/coupon/active-user'),

  getUsuarioPossuiDadosBasicos: (userId: Id) =>
    client().get<unknown>(serverPath`/usuarios/${userId}/possui-dados-basicos`).then(booleanOf),

  /** A record with name and CPF alone goes to an endpoint of its own. */
  setUsuarioDadosBasicos: (record: UsuarioDadosBasicos) => {
    const { usuarioId, email, gender, birthday, socialName } = record;
    if (email || gender || birthday || socialName) {
      return client().put<ApiResponse<Partial<Usuario>>>(serverPath`/usuarios/${usuarioId}/dados-basicos-v2`, {
        ...record,
        email: email?.trim(),
      });
    }
    return client().post<ApiResponse<Partial<Usuario>>>(serverPath`/usuarios/${usuarioId}/dados-basicos`, record);
  },

  sendUserEmail: (userId: Id, email: string) =>
    client().put<ApiResponse>(serverPath`/usuarios/${userId}/email`, { email }),

  /** Sends a code to the new number, which carries its country code. */
  updateNumber: (telefoneRequisitado: string, userId: Id) =>
    client().put<ApiResponse>(serverPath`/usuarios/${userId}/solicitar-novo-numero`, { telefoneRequisitado }),

  sendSMSExclusionCodeToUser: (phone: string) =>
    client().get<ApiResponse>(serverPath`/usuarios/exclusion-code/${phone}`),

  /** `isTokenCheck`: a phone may repeat the request by itself. The account is gone by then, and its token is refused. */
  deleteAccount: ({ usuarioId, ...request }: AccountExclusionRequest & { usuarioId: Id }) =>
    client().put<ApiResponse>(serverPath`/usuarios/${usuarioId}/confirm-user-exclusion`, request, {
      isLossTold: true,
      isTokenCheck: true,
    }),

  verifyUserHasAnOpenOrder: (userId: Id) =>
    client().get<ApiResponse<boolean>>(serverPath`/usuarios/${userId}/has-open-order`),

  getUsersNotifications: (userId: Id) =>
    client().get<ApiResponse<NotificationOptIn>>(serverPath`usuarios/${userId}/optin`),

  sendUsersNotifications: (userId: Id, optIn: NotificationOptIn) =>
    client().post<ApiResponse>(serverPath`usuarios/${userId}/optin`, optIn),

  sendUserFeedback: (message: UserFeedbackMessage) => client().post<ApiResponse>('/usuarios/feedback', message),

  setUsuarioCriouAvaliacao: (usuarioId: Id) =>
    client().put<unknown>('/usuarios/set-avaliacao-criada', { usuarioId, respostaUsuario: true }),

  /** For the app's own comparison: a failure is told to nobody. */
  getEnderecosEntrega: (userId: Id) =>
    client().get<DeliveryAddress[] | undefined>(serverPath`/usuarios/enderecosEntrega/${userId}`, { isLossTold: true }),

  setPlaceFavorito: (placeId: Id, status: boolean) =>
    client().put<ApiResponse>(`${serverPath`/usuarios/favoritos/${placeId}`}?${stringifyQueryString({ status })}`),

  /** Asks for the service in a city that has none yet. */
  registraEuTarvoDelivery: (cep: string, municipio: string, uf: string) =>
    client().post<unknown>('/usuarios/registra/tarvo-cidade', { cep, municipio, uf }),

  getUsuariosPgtoOnline: () => client().get<OnlinePaymentFilter>('/usuarios/pagamento-online'),

  getUsuarioPedidosCorrentesCount: () => client().get<number>('/usuarios/pedidos-correntes/count'),

  setHintsCoupon: (quantityNewCouponWasViewed: number) =>
    client().put<unknown>('/usuarios/hints/coupon', { quantityNewCouponWasViewed }),

  setHintsLottery: () => client().put<ApiResponse>('/usuarios/hints/lottery'),
};
