/*
 * Draws one arrow button that moves the calendar by a month. The parent decides when it is
 * disabled and what a press does; the direction only picks the spoken label and the glyph.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Glyph } from '@/config/glyphs';
import { colors } from '@/config/theme';

/**
 * direction is also the end of the glyph's name: "left" gives "chevron-left", so a new value needs
 * a glyph of that name.
 */
type MonthStepProps = {
  direction: 'left' | 'right';
  disabled: boolean;
  onPress: () => void;
};

export function MonthStep({ direction, disabled, onPress }: MonthStepProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={direction === 'left' ? 'Mês anterior' : 'Próximo mês'}
      disabled={disabled}
      onPress={onPress}
      style={styles.step}
    >
      <Glyph name={`chevron-${direction}`} size={28} color={disabled ? colors.defaultGray10 : colors.brand20} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  step: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
