import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { dayjs } from '@/config/dates';
import { colors } from '@/config/theme';
import { joined } from '@/helpers';
import { Icon } from '../icon';
import { fieldStyles } from '../input';
import { Text } from '../text';
import { Touchable } from '../touchable';
import { DateTimePicker } from './DateTimePicker';

type InputDateProps = {
  /** The chosen instant as ISO text, or the empty text. */
  value: string;
  setValue: (value: string) => void;
  label?: string;
  placeholder?: string;
  /** The latest day on offer; without it the day on which the app was started. */
  maximumDate?: Date;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

const startOfApp = new Date();

export function InputDate({
  value,
  setValue,
  label,
  placeholder,
  maximumDate = startOfApp,
  contentContainerStyle,
}: InputDateProps) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const date = dayjs(value || undefined);
  const text = value && date.isValid() ? date.format('DD/MM/YYYY') : placeholder;
  const openPicker = () => setIsPickerOpen(true);

  return (
    <View style={contentContainerStyle}>
      {label ? (
        <Text look="label" accessibilityRole="text" onPress={openPicker} suppressHighlighting style={fieldStyles.label}>
          {label}
        </Text>
      ) : null}
      <Touchable
        aria-label={joined(', ', label, text)}
        onPress={openPicker}
        style={[fieldStyles.box, styles.box, value !== '' && fieldStyles.filledBox]}
      >
        <Text look={value === '' ? 'small' : 'label'} color={value === '' ? 'defaultGray20' : undefined}>
          {text}
        </Text>
        <Icon name="event" size={16} color={colors.brand20} />
      </Touchable>
      <DateTimePicker
        visible={isPickerOpen}
        onClose={() => setIsPickerOpen(false)}
        setValue={setValue}
        value={value && date.isValid() ? date.toDate() : startOfApp}
        maximumDate={maximumDate}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
