import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Icon, type IconName, InputRadio, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { WhenProductIsLacking } from '@/records';

type Option = { value: WhenProductIsLacking; title: string; icon: IconName };

const WHAT_IF_PRODUCT_IS_LACKING_OPTIONS: Option[] = [
  { value: 'SUGGEST', title: 'O estabelecimento envie opções de substituição aqui pelo app', icon: 'swap-horiz' },
  { value: 'CANCEL', title: 'O item em falta seja cancelado', icon: 'remove-shopping-cart' },
];

type CartWhatIfProductIsLackingModalProps = {
  visible: boolean;
  selectedOption: WhenProductIsLacking;
  handleOptionPress: (option: WhenProductIsLacking) => void;
  /** The order doesn't go on; the choice stays for the next time. */
  handleClose: () => void;
  handleConfirm: () => void;
};

/** Asked at places where staff pick the products, and may not find them all. */
export const CartWhatIfProductIsLackingModal = ({
  visible,
  selectedOption,
  handleOptionPress,
  handleClose,
  handleConfirm,
}: CartWhatIfProductIsLackingModalProps) => (
  <Dialog
    visible={visible}
    handleClose={handleClose}
    aria-label="Na falta de um item"
    contentContainerStyle={styles.content}
  >
    <Text look="title" accessibilityRole="header" style={styles.heading}>
      Na falta de um item, eu{'\n'}quero que:
    </Text>
    <View accessibilityRole="radiogroup" style={styles.options}>
      {WHAT_IF_PRODUCT_IS_LACKING_OPTIONS.map((item) => (
        <CartWhatIfProductIsLackingOption
          key={item.value}
          item={item}
          selectedOption={selectedOption}
          onPress={() => handleOptionPress(item.value)}
        />
      ))}
    </View>
    <Button textOne="confirmar" onPress={handleConfirm} />
  </Dialog>
);

type OptionProps = { item: Option; selectedOption: WhenProductIsLacking; onPress: () => void };

function CartWhatIfProductIsLackingOption({ item: { value, title, icon }, selectedOption, onPress }: OptionProps) {
  const isSelected = value === selectedOption;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      aria-label={title}
      disabled={isSelected}
      onPress={onPress}
      style={[styles.option, isSelected && styles.selected]}
    >
      <InputRadio selected={isSelected} />
      <Icon name={icon} size={normalizeWidPx(32)} color={colors.brand20} />
      <Text look="label" style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(18) },
  heading: { textAlign: 'center' },
  options: { gap: normalizeWidPx(10) },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: normalizeWidPx(72),
    padding: normalizeWidPx(12),
    borderWidth: 1,
    borderColor: colors.defaultGray90,
    borderRadius: normalizeWidPx(12),
  },
  selected: { borderColor: colors.brand20 },
  title: { flex: 1 },
});
