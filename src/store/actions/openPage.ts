import { opener } from '@/platform/opener';
import type { AppThunk } from '@/store';
import { showGeneralErrorModal } from './noticeActions';

/** Leaves the app for a web page, or says why it stays. */
export const openPage =
  (address: string, failureText: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await opener.openURL(address);
    } catch {
      dispatch(showGeneralErrorModal(failureText));
    }
  };
