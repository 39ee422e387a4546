import { DialogWarning, Icon } from '@/_components';
import { colors } from '@/config/theme';
import { useAppDispatch, useAppSelector } from '@/store';
import { closeGeneralErrorModal } from '@/store/actions/noticeActions';

export function GeneralErrorModal() {
  const dispatch = useAppDispatch();
  const message = useAppSelector(({ notification }) => notification.generalErrorMsg);
  const title = useAppSelector(({ notification }) => notification.generalErrorTitle);
  const close = () => dispatch(closeGeneralErrorModal());
  return (
    <DialogWarning
      visible={message !== ''}
      position="center"
      handleClose={close}
      svg={<Icon set="fontAwesome" name="times-circle" size={40} color={colors.newBrandRed} />}
      title={title || 'Ops!'}
      description={message}
      primaryButton={{ textOne: 'entendi', onPress: close }}
    />
  );
}
