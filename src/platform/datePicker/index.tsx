import NativeDateTimePicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import { colors } from '@/config/theme';
import type { DateTimePickerProps } from './types';

export function DateTimePicker({ onChange, ...picker }: DateTimePickerProps) {
  // Android's cancelled dialog hands back the date that it started with, so that its opener learns that it is over. An
  // iPhone's calendar can't be cancelled: word of its end would only take the last choice back.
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
