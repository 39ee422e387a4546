import NativeDateTimePicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import { colors } from '@/config/theme';
import type { DateTimePickerProps } from './types';

export function DateTimePicker({ onChange, ...picker }: DateTimePickerProps) {
  // After a cancelled dialog on Android the screen gets the date that it had, so that it knows that the dialog is
  // closed. An iPhone's calendar can't be cancelled: there the old date would undo the person's choice.
  const handleCancel = () => onChange({ type: 'dismissed' }, picker.value);

  return (
    <NativeDateTimePicker
      {...picker}
      mode="date"
      themeVariant="light"
      accentColor={colors.brand20}
      textColor={colors.brand20}
      onValueChange={(_, date) => onChange({ type: 'set' }, date)}
      onDismiss={Platform.OS === 'android' ? handleCancel : undefined}
    />
  );
}
