import NativeDateTimePicker from '@react-native-community/datetimepicker';
import { theme } from '@/config/theme';
import type { DateTimePickerProps } from './types';

export type { DateTimePickerProps } from './types';

export function DateTimePicker({ onChange, ...picker }: DateTimePickerProps) {
  return (
    <NativeDateTimePicker
      {...picker}
      mode="date"
      themeVariant="light"
      accentColor={theme.colors.brand20}
      textColor={theme.colors.brand20}
      onValueChange={(_, date) => onChange({ type: 'set' }, date)}
      // A cancelled dialog hands back the date that it started with, so that its opener learns that it is over.
      onDismiss={() => onChange({ type: 'dismissed' }, picker.value)}
    />
  );
}
