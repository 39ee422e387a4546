import { DialogFailure } from '@/_components';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeGeneralErrorModal } from '@/store/actions/noticeActions';

export function GeneralErrorModal() {
  const dispatch = useAppDispatch();
  const message = useAppSelector(({ notification }) => notification.generalErrorMsg);
  const title = useAppSelector(({ notification }) => notification.generalErrorTitle);
  return (
    <DialogFailure
      visible={message !== ''}
      handleClose={() => dispatch(closeGeneralErrorModal())}
      title={title || undefined}
      description={message}
    />
  );
}
