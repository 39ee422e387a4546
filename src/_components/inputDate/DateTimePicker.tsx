import { DateTimePicker as PlatformDatePicker } from '@/platform/datePicker';
import type { DateTimePickerProps as PlatformDatePickerProps } from '@/platform/datePicker/types';
import { Dialog } from '../dialog';
import { DATE_TIME_PICKER_DISPLAY, IS_ANDROID } from './pickerDisplay';

type DateTimePickerProps = Omit<PlatformDatePickerProps, 'display' | 'locale' | 'onChange'> & {
  visible: boolean;
  onClose: () => void;
  /** Receives the chosen instant as ISO text. */
  setValue: (value: string) => void;
};

export function DateTimePicker({ visible, onClose, setValue, ...picker }: DateTimePickerProps) {
  function handleDateTimePickerChange(event: { type: string }, date?: Date) {
    if (!date) {
      return;
    }
    // Android's dialog also hands over a date when it is cancelled.
    if (!IS_ANDROID || event.type === 'set') {
      setValue(date.toISOString());
    }
    if (IS_ANDROID) {
      onClose();
    }
  }

  const platformPicker = (
    <PlatformDatePicker
      {...picker}
      display={DATE_TIME_PICKER_DISPLAY}
      locale="pt-BR"
      onChange={handleDateTimePickerChange}
    />
  );

  if (IS_ANDROID) {
    return visible ? platformPicker : null;
  }
  return (
    <Dialog visible={visible} handleClose={onClose} aria-label="Escolher a data">
      {platformPicker}
    </Dialog>
  );
}
