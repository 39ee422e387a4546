import type { ModalProps } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** iOS shows no modal window beside an open one, and what a notice has to say often concerns the dialog that is open. */
export const NoticeWindow = ({ visible, children }: ModalProps) =>
  visible && <FullWindowOverlay>{children}</FullWindowOverlay>;
