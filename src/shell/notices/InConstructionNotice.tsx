import { DialogWarning } from '@/_components';

/** Stands in for the dialogs that the app does not have yet. */
export const InConstructionNotice = ({ handleClose }: { handleClose: () => void }) => (
  <DialogWarning
    visible
    position="center"
    handleClose={handleClose}
    titleColor="purple"
    title="Em construção"
    description="Esta parte do aplicativo ainda não está pronta."
    primaryButton={{ textOne: 'entendi', onPress: handleClose }}
  />
);
