import { opener } from '@/platform/opener';
import type { AppThunk } from '@/store';
import { showGeneralErrorModal } from './noticeActions';

/** Opens a web page outside of the app, or shows `failureText`. */
export const openPage =
  (address: string, failureText: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await opener.openURL(address);
    } catch {
      dispatch(showGeneralErrorModal(failureText));
    }
  };
