import { DEEP_LINK_REFERRENCE } from '@/config/constants';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import { openLoginNecessaryToOpenDeepLinkModal } from '@/store/actions/noticeActions';

/** Says what signing in is for, when a link waits and nobody is signed in. */
export const deepLinkVerifyIfUserIsLogged = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const token = await localStorageItems.token.get().catch(() => 'unreadable');
  const { deeplink } = getState().notification;
  if (token || !deeplink) return;
  dispatch(openLoginNecessaryToOpenDeepLinkModal(DEEP_LINK_REFERRENCE[deeplink.kind].LOGIN_MESSAGE));
};
