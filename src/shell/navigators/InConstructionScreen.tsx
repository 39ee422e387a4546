import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Button, Icon } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

/** Stands under the route names of the screens that the app does not have yet. */
export function InConstructionScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <Icon name="construction" size={normalizeWidPx(56)} color={colors.newBrand} />
      <Text style={styles.title}>Em construção</Text>
      <Text style={styles.text}>Esta parte do aplicativo ainda não está pronta.</Text>
      {navigation.canGoBack() && <Button textOne="voltar" onPress={() => navigation.goBack()} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(16),
    padding: normalizeWidPx(32),
    backgroundColor: colors.white,
  },
  title: { fontSize: 20, color: colors.newBrand, fontFamily: tipografy.fontFamilies.montserratBold },
  text: { textAlign: 'center', fontFamily: tipografy.fontFamilies.montserratRegular },
});
