import type { ApiResponse, Id, NupayPreAuthorization, NupayRefreshTokenRequest } from '@/records';
import { type UseQueryOptions, useQuery } from '@/services/cache';
import { handleResponseError } from '@/services/errors';
import { useSending } from '@/services/hooks';
import { apiClient } from '@/services/http';
import { mayStillBeDone } from '@/services/http/client';
import { sendOnce } from '@/services/http/lostReply';
import { serverPath } from '@/services/http/serverPath';
import { Requests } from '@/services/requests';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/store';
import { findInUsuario } from '@/store/actions/auth/findInUsuario';
import { forgetOneClickPaymentOfCarts } from '@/store/actions/cartActions';
import { eventFailureText, sendError } from '@/store/actions/errorActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { AUTH_ACTIONS } from '@/store/actionTypes';
import { selectSignedInUsuario } from '@/store/selectors';

const GET_NUPAY_REDIRECT_URI_KEY = 'GET_NUPAY_REDIRECT_URI_KEY';

const REMOVAL_FAILED = 'Um erro inesperado ocorreu, por favor, tente novamente mais tarde.';

type Person = { usuarioId: Id };

/** The page on which the bank asks the person whether the app may charge their account. */
const getNupayRedirectUri = ({ usuarioId }: Person): Promise<NupayPreAuthorization> =>
  apiClient
    .get<NupayPreAuthorization>(serverPath`/session/oauth2/nupay/pre-authorization?userId=${usuarioId}`)
    .then(({ data }) => {
      if (!data?.redirectUri) throw new Error('There is no address');
      return data;
    })
    .catch(handleResponseError({ methodPath: 'getNupayRedirectUri' }));

/** Asks for a new address each time that a screen shows: each serves one visit to the bank. */
export const useGetNupayRedirectUri = (params: Person, options?: Partial<UseQueryOptions<NupayPreAuthorization>>) =>
  useQuery({
    queryKey: [GET_NUPAY_REDIRECT_URI_KEY, params],
    queryFn: () => getNupayRedirectUri(params),
    staleTime: 0,
    gcTime: 0,
    refetchOnReconnect: false,
    ...options,
  });

/**
 * Changes this flag alone, in the person's record as it is now: the record may have changed while the answer was on its
 * way.
 */
const setIsNuPayAuthorized =
  (isNuPayAuthorized: boolean): AppThunk =>
  (dispatch, getState) => {
    const usuario = selectSignedInUsuario(getState());
    if (usuario) dispatch({ type: AUTH_ACTIONS.SET_USUARIO, payload: { ...usuario, isNuPayAuthorized } });
  };

function mustBeAccepted({ r, errors = [] }: ApiResponse): void {
  if (!r) throw new Error(errors.join(', '));
}

/**
 * For `sendOnce`: a person must not read that the app can't charge their account while it can, or the other way round.
 */
const findAuthorization = (isWanted: boolean) =>
  findInUsuario(({ isNuPayAuthorized = false }) => isNuPayAuthorized === isWanted);

/** Completes the authorisation with what the bank returned. Fails when the server doesn't accept it. */
export const putNupayRefreshToken =
  (request: NupayRefreshTokenRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      mustBeAccepted(
        await sendOnce(
          () => Requests.putNupayRefreshToken(request),
          () => dispatch(findAuthorization(true)),
          mayStillBeDone,
        ),
      );
    } catch (failure) {
      const event = 'get-nupay-refresh-token.usePutNupayRefreshToken().putNupayRefreshToken()';
      dispatch(sendError(eventFailureText(event, failure), 80));
      throw failure;
    }
    dispatch(setIsNuPayAuthorized(true));
  };

/** Takes the authorisation back; the person is told when that failed. */
export function usePutDeleteNupayPreAuthorization() {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  const { isSending: loading, send } = useSending();

  const remove = async () => {
    if (!usuario) return;
    try {
      mustBeAccepted(
        await sendOnce(
          () => Requests.putDeleteNupayPreAuthorization(usuario._id),
          () => dispatch(findAuthorization(false)),
          mayStillBeDone,
        ),
      );
      dispatch(setIsNuPayAuthorized(false));
      dispatch(forgetOneClickPaymentOfCarts());
    } catch (failure) {
      dispatch(showGeneralErrorModal(REMOVAL_FAILED));
      const event =
        'post-delete-nupay-pre-authorization.usePutDeleteNupayPreAuthorization.putDeleteNupayPreAuthorization()';
      dispatch(sendError(eventFailureText(event, failure), 79));
    }
  };

  return { loading, putDeleteNupayPreAuthorization: () => send(remove) };
}
