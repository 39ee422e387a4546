import { colors } from '@/config/theme';
import { Icon } from '../icon';
import { DialogWarning } from './DialogWarning';

type DialogFailureProps = {
  visible: boolean;
  handleClose: () => void;
  title?: string;
  description: string;
  testID?: string;
};

/** Says that what the person asked for with a press did not happen. */
export const DialogFailure = ({ handleClose, title = 'Ops!', ...dialog }: DialogFailureProps) => (
  <DialogWarning
    {...dialog}
    position="center"
    handleClose={handleClose}
    svg={<Icon set="fontAwesome" name="times-circle" size={40} color={colors.newBrandRed} />}
    title={title}
    primaryButton={{ textOne: 'entendi', onPress: handleClose }}
  />
);
