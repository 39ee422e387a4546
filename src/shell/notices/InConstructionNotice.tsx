import { DialogWarning } from '@/_components';
import { useAppDispatch } from '@/store';
import { closeModalDoYouWantToVisitDeepLink } from '@/store/actions/noticeActions';

/** Stands in for the overlays that the app does not have yet. */
export function InConstructionNotice() {
  const dispatch = useAppDispatch();
  const close = () => dispatch(closeModalDoYouWantToVisitDeepLink());
  return (
    <DialogWarning
      visible
      position="center"
      handleClose={close}
      titleColor="purple"
      title="Em construção"
      description="Esta parte do aplicativo ainda não está pronta."
      primaryButton={{ textOne: 'entendi', onPress: close }}
    />
  );
}
