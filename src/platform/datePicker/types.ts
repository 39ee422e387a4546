export type DateTimePickerProps = {
  value: Date;
  display: 'spinner' | 'inline';
  locale: string;
  minimumDate?: Date;
  maximumDate?: Date;
  /** type "set" or "dismissed" on Android. */
  onChange(event: { type: string }, date?: Date): void;
  testID?: string;
};
// index exports: DateTimePicker (component)
