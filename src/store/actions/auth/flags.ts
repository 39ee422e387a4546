import type { Usuario } from '@/records';
import type { AppThunk } from '@/store';
import { AUTH_ACTIONS } from '../../actionTypes';

export const setTokenChecked = () => ({ type: AUTH_ACTIONS.SET_TOKEN_CHECKED, payload: true });

export const clearAuth = () => ({ type: AUTH_ACTIONS.CLEAR_AUTH });

export const setClearGuestAuth = () => ({ type: AUTH_ACTIONS.CLEAR_GUEST_AUTH });

export const setUsuarioData = (usuario: Partial<Usuario>) => ({ type: AUTH_ACTIONS.SET_USUARIO, payload: usuario });

export const setUsuarioName =
  (nome: string): AppThunk =>
  (dispatch, getState) => {
    dispatch(setUsuarioData({ ...getState().auth.usuario, nome }));
  };

export const setUsuarioCashback = (isActive: boolean) => ({
  type: AUTH_ACTIONS.SET_USUARIO_CASHBACK,
  payload: isActive,
});

export const setHasUserSeenScheduledDelivery = ({
  setHasUserSeenScheduledDelivery: hasSeen,
}: {
  setHasUserSeenScheduledDelivery: boolean;
}) => ({ type: AUTH_ACTIONS.SET_HAS_USER_SEEN_SCHEDULED_DELIVERY, payload: hasSeen });

export const setUsuarioCellphone = (celular: string) => ({
  type: AUTH_ACTIONS.SET_USUARIO_CELLPHONE,
  payload: celular,
});

export const setUsuarioHasSeenPrivacyPolitic = (hasSeen: boolean) => ({
  type: AUTH_ACTIONS.SET_USUARIO_HAS_SEEN_PRIVACY_POLITIC,
  payload: hasSeen,
});

export const setClearSaleSessionId = (id: string) => ({ type: AUTH_ACTIONS.SET_CLEAR_SALE_SESSION_ID, payload: id });
