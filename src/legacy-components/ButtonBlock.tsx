import { StyleSheet } from 'react-native';
import { Text } from '@/_components/text';
import { Touchable } from '@/_components/touchable';
import { colors, normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';

type ButtonBlockProps = {
  text?: string;
  backgroundColor?: string;
  onPress?: () => void;
};

export function ButtonBlock({ text, backgroundColor = colors.newBrand, onPress }: ButtonBlockProps) {
  return (
    <Touchable onPress={onPress} style={[styles.button, { backgroundColor }]}>
      <Text look="name" color="white">
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'center',
    width: WIDTH_SCREEN_PERCENT(90),
    marginTop: normalizeWidPx(15),
    paddingVertical: normalizeWidPx(13),
    borderRadius: 5,
  },
});
