/*
 * Shows the chosen neighbourhood in what looks like a text field and lets the person pick another
 * from a list in a modal window. The parent owns the value; only whether the window is open is
 * kept here. Choosing an option reports it and closes the window, while closing it in another way
 * reports nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputLine, type InputLineProps, ModalWindow, Touchable } from '@/_components';
import { colors } from '@/config/theme';
import { NeighborhoodList, type NeighborhoodOption } from './NeighborhoodList';

type NeighborhoodSelectProps = Pick<
  InputLineProps,
  'label' | 'errorMessage' | 'isError' | 'isLoading' | 'errorColor' | 'labelColor' | 'labelActiveColor' | 'labelStyle'
> & {
  options: NeighborhoodOption[];
  value: string;
  onChange: (value: string, option: NeighborhoodOption) => void;
  disabled?: boolean;
  icon?: InputLineProps['leftIcon'];
  iconColor?: string;
};

/** Looks like the text fields around it, and opens the list of the city's neighbourhoods. */
export function NeighborhoodSelect({
  options,
  value,
  onChange,
  isLoading = false,
  disabled = false,
  icon = 'chevron-right',
  iconColor = colors.defaultGray70,
  ...line
}: NeighborhoodSelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  // The field shows the label of a listed option, never the raw value, so a value that is not
  // among the options leaves it empty.
  const chosen = options.find((option) => option.value === value);
  const isDisabled = disabled || isLoading;

  // The outer Touchable takes the press and speaks for the whole, for example "Bairro: Barra", or
  // just the label while nothing is chosen. The InputLine inside is there for its looks: it gets
  // no touches, no tab focus and no screen reader, so pressing it opens the list and not the
  // keyboard.
  return (
    <>
      <Touchable
        aria-label={[line.label, chosen?.label].filter(Boolean).join(': ')}
        aria-expanded={isOpen}
        disabled={isDisabled}
        onPress={() => setIsOpen(true)}
      >
        <View aria-hidden pointerEvents="none">
          <InputLine
            {...line}
            value={chosen?.label ?? ''}
            editable={!isDisabled}
            tabIndex={-1}
            isLoading={isLoading}
            leftIcon={icon}
            leftIconColor={isDisabled ? colors.defaultGray20 : iconColor}
          />
        </View>
      </Touchable>
      <ModalWindow visible={isOpen} onRequestClose={() => setIsOpen(false)} accessibilityLabel="Selecione o bairro">
        <View style={styles.page}>
          <NeighborhoodList
            options={options}
            chosen={chosen}
            onClose={() => setIsOpen(false)}
            onChoose={(option) => {
              onChange(option.value, option);
              setIsOpen(false);
            }}
          />
        </View>
      </ModalWindow>
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
