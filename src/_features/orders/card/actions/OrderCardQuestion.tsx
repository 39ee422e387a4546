import { type ReactNode, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { DialogWarning } from '@/_components';
import { OrderCardCta } from '../OrderCardCta';

type OrderCardQuestionProps = {
  /** What stands on the card. */
  label: ReactNode;
  style?: StyleProp<TextStyle>;
  title: string;
  description?: string;
  /** Runs with "sim". The question closes when it has ended, successfully or not. */
  onConfirm: () => Promise<void>;
  loading: boolean;
};

/** Something that can't be taken back: the person is asked first. */
export function OrderCardQuestion({ label, style, title, description, onConfirm, loading }: OrderCardQuestionProps) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const confirm = async () => {
    await onConfirm();
    close();
  };
  return (
    <>
      <OrderCardCta separator style={style} loading={loading} onPress={() => setIsOpen(true)}>
        {label}
      </OrderCardCta>
      <DialogWarning
        visible={isOpen}
        handleClose={close}
        isHandleCloseDisabled={loading}
        title={title}
        description={description}
        primaryButton={{ textOne: 'sim', loading, onPress: confirm }}
        secondaryButton={{ textOne: 'não', loading, onPress: close }}
      />
    </>
  );
}
