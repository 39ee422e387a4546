import { DEEP_LINK_REFERRENCE } from '@/config/constants';
import { localStorageItems } from '@/services/storage';
import type { AppThunk } from '@/store';
import {
  openLoginNecessaryToOpenDeepLinkModal,
  setBranchLinkLoginIsNecessaryMessage,
} from '@/store/actions/noticeActions';

type LinkKind = keyof typeof DEEP_LINK_REFERRENCE;

const isLinkKind = (kind: string): kind is LinkKind => Object.hasOwn(DEEP_LINK_REFERRENCE, kind);

/** Says what signing in is for, when a link arrives and nobody is signed in. */
export const deepLinkVerifyIfUserIsLogged =
  (kind: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const token = await localStorageItems.token.get().catch(() => 'unreadable');
    if (token || !isLinkKind(kind)) return;
    dispatch(openLoginNecessaryToOpenDeepLinkModal());
    dispatch(setBranchLinkLoginIsNecessaryMessage(DEEP_LINK_REFERRENCE[kind].LOGIN_MESSAGE));
  };
