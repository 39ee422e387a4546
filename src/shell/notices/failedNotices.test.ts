import { setupStore } from '@/store';
import {
  apiConnectionError,
  openModalDoYouWantToVisitDeepLink,
  showGeneralErrorModal,
  withoutNetwork,
} from '@/store/actions/noticeActions';
import { NOTIFICATION_SCREENS } from '@/store/slices/notification';
import { closeFailedNotice } from './failedNotices';

const { GENERAL_ERROR_MODAL, MODAL_DO_YOU_WANT_TO_VISIT_DEEP_LINK: LINK_QUESTION } = NOTIFICATION_SCREENS;

test('a notice that cannot be drawn uncovers the one below it, and is not on show again', () => {
  const { dispatch, getState } = setupStore();
  dispatch(openModalDoYouWantToVisitDeepLink({ kind: 'COUPON' }));
  dispatch(showGeneralErrorModal('Tente novamente'));
  dispatch(apiConnectionError());
  dispatch(withoutNetwork());
  const left = ['NETWORK_ERROR', 'API_CONNECTION_ERROR', GENERAL_ERROR_MODAL, LINK_QUESTION].map((name) => {
    dispatch(closeFailedNotice(name as typeof GENERAL_ERROR_MODAL));
    const { networkError, apiConnectionError: isServerMissing, screen } = getState().notification;
    return [networkError, isServerMissing, screen];
  });
  expect(left).toEqual([
    [false, true, GENERAL_ERROR_MODAL],
    [false, false, GENERAL_ERROR_MODAL],
    [false, false, LINK_QUESTION],
    [false, false, ''],
  ]);
});
