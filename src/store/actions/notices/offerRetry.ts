import type { AppThunk } from '@/store';
import { apiConnectionError, closeApiConnectionError } from './overlays';

/** The connection-error notice, with a button that closes it and tries again. */
export const offerRetry =
  (retry: () => AppThunk<unknown>): AppThunk =>
  (dispatch) => {
    const fn = () => {
      dispatch(closeApiConnectionError());
      dispatch(retry());
    };
    dispatch(apiConnectionError({ btnTitle: 'Tentar novamente', fn }));
  };
