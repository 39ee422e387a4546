import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TouchableHighlight } from 'react-native';
import { colors } from '@/config/theme';
import { Touchable } from './Touchable';

type Glyph = ComponentProps<typeof MaterialIcons>['name'];

type NavigationButtonProps = {
  name?: Glyph;
  onPress?: () => void;
  color?: string;
  /** Shows `imagePath` in place of the glyph. */
  isImage?: boolean;
  imagePath?: ImageSourcePropType;
  /** Accepted for older screens: a pressed button always shows the bar's own colour. */
  underlayColor?: string;
  /** What a screen reader says; the glyphs that the bars use have a name already. */
  accessibilityLabel?: string;
};

const GLYPH_LABELS: Partial<Record<Glyph, string>> = {
  refresh: 'Atualizar',
  search: 'Buscar',
  share: 'Compartilhar',
  favorite: 'Remover dos favoritos',
  'favorite-border': 'Adicionar aos favoritos',
  close: 'Fechar',
};

export function NavigationButton({
  name = 'search',
  onPress,
  color = colors.white,
  isImage = false,
  imagePath,
  accessibilityLabel,
}: NavigationButtonProps) {
  if (isImage) {
    return (
      <Touchable
        aria-label={accessibilityLabel ?? GLYPH_LABELS.share}
        hitSlop={12}
        onPress={onPress}
        style={styles.pictureButton}
      >
        <Image source={imagePath} style={styles.picture} />
      </Touchable>
    );
  }
  return (
    <TouchableHighlight
      accessibilityRole="button"
      aria-label={accessibilityLabel ?? GLYPH_LABELS[name] ?? name}
      underlayColor={colors.brand20}
      onPress={onPress ?? doNothing}
      style={styles.glyphButton}
    >
      <MaterialIcons name={name} size={24} color={color} />
    </TouchableHighlight>
  );
}

// Without an action the button would not even show that it is pressed.
function doNothing() {}

const styles = StyleSheet.create({
  glyphButton: { paddingLeft: 8, paddingRight: 4, paddingVertical: 10 },
  pictureButton: { paddingHorizontal: 8 },
  picture: { width: 15, height: 20 },
});
