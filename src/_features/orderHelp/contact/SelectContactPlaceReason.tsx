import { useState } from 'react';
import { Dialog } from '@/_components';
import { ReasonPicker } from '../ReasonPicker';
import { CONTACT_PLACE_REASONS } from './contactPlaceReasons';

type SelectContactPlaceReasonProps = { visible: boolean; onSelect: (value: string) => void; onClose: () => void };

export function SelectContactPlaceReason({ visible, onSelect, onClose }: SelectContactPlaceReasonProps) {
  const [selected, setSelected] = useState('');
  const close = () => {
    setSelected('');
    onClose();
  };
  return (
    <Dialog visible={visible} handleClose={close} aria-label="Sobre o que você deseja falar?">
      <ReasonPicker
        reasons={CONTACT_PLACE_REASONS}
        selected={selected}
        onSelect={setSelected}
        onContinue={() => onSelect(selected)}
      />
    </Dialog>
  );
}
