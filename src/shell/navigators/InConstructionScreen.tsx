import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

/** Stands under the route names of the screens that the app does not have yet. */
export function InConstructionScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <Icon name="construction" size={normalizeWidPx(56)} color={colors.newBrand} />
      <Text look="title" size="sizeMiddleBig">
        Em construção
      </Text>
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
  text: { textAlign: 'center' },
});
