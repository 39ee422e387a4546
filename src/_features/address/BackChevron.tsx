import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { ButtonIcon } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

/** The way back on the screens that have no title bar. */
export function BackChevron() {
  const navigation = useNavigation();
  return (
    <ButtonIcon
      aria-label="Voltar"
      icon="arrow-back-ios-new"
      iconSize={normalizeWidPx(20)}
      iconColor={colors.newBrand}
      onPress={navigation.goBack}
      style={styles.button}
    />
  );
}

const SIZE = Math.max(44, normalizeWidPx(48));

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE },
});
