import { DialogWarning } from '@/_components';

type SuggestPlaceNoticeProps = { visible: boolean; onClose: () => void };

/** Stands in for the form by which a person suggests a place, which the app does not have yet. */
export const SuggestPlaceNotice = ({ visible, onClose }: SuggestPlaceNoticeProps) => (
  <DialogWarning
    visible={visible}
    position="center"
    handleClose={onClose}
    titleColor="purple"
    title="Em construção"
    description="Esta parte do aplicativo ainda não está pronta."
    primaryButton={{ textOne: 'entendi', onPress: onClose }}
  />
);
