import { opener } from '@/platform/opener';
import type { AppThunk } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

/** Leaves the app for a page that a category or a banner names. */
export const handleOpenUrl =
  (url: string): AppThunk<Promise<void>> =>
  (dispatch) =>
    opener.openURL(url).catch(() => {
      dispatch(showGeneralErrorModal('Erro ao tentar abrir página, por favor tente novamente mais tarde '));
    });
