import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { theme } from '@/config/theme';

type ButtonBlockProps = {
  text?: string;
  backgroundColor?: string;
  onPress?: () => void;
};

export function ButtonBlock({ text, backgroundColor = theme.colors.newBrand, onPress }: ButtonBlockProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.button, { backgroundColor }]}
    >
      <Text style={styles.text}>{text}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'center',
    width: theme.WIDTH_SCREEN_PERCENT(90),
    marginTop: theme.normalizeWidPx(15),
    paddingVertical: theme.normalizeWidPx(13),
    borderRadius: 5,
  },
  text: {
    color: theme.colors.white,
    fontFamily: theme.tipografy.fontFamilies.montserratSemiBold,
    fontSize: theme.tipografy.sizeSubTitle,
  },
});
