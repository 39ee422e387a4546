import type { Id, Usuario, Visitante } from '@/records';
import { AUTH_ACTIONS, RESET_STATE } from '../actionTypes';
import { sliceReducer } from './sliceReducer';

export const ENUM_USER_GENDER = {
  MASCULINO: 'Masculino',
  FEMININO: 'Feminino',
  PREFIRO_NAO_RESPONDER: 'Prefiro não responder',
  OUTROS: 'Outros',
} as const;

type AuthState = {
  /** The stored session has been looked at; until then the app shows its start-up loader. */
  tokenChecked: boolean;
  loadingVisitanteToken: boolean;
  /** A guest chose to enter without signing in. */
  visitanteLogado: boolean;
  clearSaleSessionId: string;
  visitante: Visitante | null;
  /** Signed in means that it has an `_id`: a guest who closed a notice has a record with `hints` alone. */
  usuario: Partial<Usuario> | null;
  usuarioCellphone: string;
  usuarioHasSeenPrivacyPolitics: boolean;
  usuarioAcceptedScrBanner: boolean;
  sendUsuarioScrAcceptanceIsLoading: boolean;
  municipiosScrIsVisible: Id[];
  isNupayAuthVisible: boolean;
  isLoginToPurchaseModalVisible: boolean;
};

const initialState = (): AuthState => ({
  tokenChecked: false,
  loadingVisitanteToken: false,
  visitanteLogado: false,
  clearSaleSessionId: '',
  visitante: null,
  usuario: null,
  usuarioCellphone: '5500000000000',
  usuarioHasSeenPrivacyPolitics: true,
  usuarioAcceptedScrBanner: false,
  sendUsuarioScrAcceptanceIsLoading: false,
  municipiosScrIsVisible: [],
  isNupayAuthVisible: false,
  isLoginToPurchaseModalVisible: false,
});

export const authReducer = sliceReducer(initialState, {
  [AUTH_ACTIONS.SET_TOKEN_CHECKED]: 'tokenChecked',
  [AUTH_ACTIONS.LOADING_VISITANTE_TOKEN]: 'loadingVisitanteToken',
  [AUTH_ACTIONS.SET_VISITANTE]: 'visitante',
  [AUTH_ACTIONS.SET_VISITANTE_LOGADO]: 'visitanteLogado',
  [AUTH_ACTIONS.SET_USUARIO]: 'usuario',
  [AUTH_ACTIONS.SET_USUARIO_CASHBACK]: ({ usuario }, cashbackAtivo: boolean) => ({
    usuario: { ...usuario, cashbackAtivo },
  }),
  [AUTH_ACTIONS.SET_HAS_USER_SEEN_SCHEDULED_DELIVERY]: ({ usuario }, hasSeenScheduledDelivery: boolean) => ({
    usuario: { ...usuario, hints: { ...usuario?.hints, hasSeenScheduledDelivery } },
  }),
  [AUTH_ACTIONS.SET_USUARIO_CELLPHONE]: 'usuarioCellphone',
  [AUTH_ACTIONS.SET_USUARIO_HAS_SEEN_PRIVACY_POLITIC]: 'usuarioHasSeenPrivacyPolitics',
  [AUTH_ACTIONS.SET_USUARIO_ACCEPTED_SCR_BANNER]: 'usuarioAcceptedScrBanner',
  [AUTH_ACTIONS.SET_USUARIO_ACCEPTANCE_IS_LOADING]: 'sendUsuarioScrAcceptanceIsLoading',
  [AUTH_ACTIONS.SET_USUARIO_MUNICIPIOS_SCR_IS_VISIBLE]: 'municipiosScrIsVisible',
  [AUTH_ACTIONS.SET_CLEAR_SALE_SESSION_ID]: 'clearSaleSessionId',
  [AUTH_ACTIONS.NUPAY_AUTH_VISIBILITY]: 'isNupayAuthVisible',
  [AUTH_ACTIONS.SET_IS_LOGIN_TO_PURCHASE_MODAL_VISIBLE]: (
    _state,
    { isLoginToPurchaseModalVisible }: Pick<AuthState, 'isLoginToPurchaseModalVisible'>,
  ) => ({ isLoginToPurchaseModalVisible }),
  [AUTH_ACTIONS.CLEAR_AUTH]: () => ({ visitanteLogado: false, usuario: null, visitante: null }),
  [AUTH_ACTIONS.CLEAR_GUEST_AUTH]: () => ({ visitanteLogado: false, visitante: null }),
  [RESET_STATE]: initialState,
});
