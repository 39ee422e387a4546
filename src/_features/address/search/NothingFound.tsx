import { StyleSheet, Text, View } from 'react-native';
import { Button, Icon } from '@/_components';
import { colors, normalizeWidPx, tipografy } from '@/config/theme';

type NothingFoundProps = {
  /** Offered when the search itself failed. */
  onRetry?: () => void;
};

export const NothingFound = ({ onRetry }: NothingFoundProps) => (
  <View accessibilityLiveRegion="polite" style={styles.area}>
    <Icon name="location-off" size={normalizeWidPx(32)} color={colors.defaultGray20} />
    <Text style={styles.title}>Ei, cadê você?</Text>
    <Text style={styles.text}>Não encontramos nenhum endereço</Text>
    <Text style={styles.hint}>Tente o CEP, nome da rua ou o do local onde você está.</Text>
    {onRetry && <Button colorScheme="transparentPurple" textOne="tentar de novo" onPress={onRetry} />}
  </View>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: normalizeWidPx(6), padding: normalizeWidPx(20) },
  title: {
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeSubTitle,
  },
  text: {
    textAlign: 'center',
    color: colors.defaultGray70,
    fontFamily: tipografy.fontFamilies.montserratRegular,
    fontSize: tipografy.sizeBody,
  },
  hint: {
    textAlign: 'center',
    color: colors.newBrandLightPurple,
    fontFamily: tipografy.fontFamilies.montserratMedium,
    fontSize: tipografy.sizeMiniBody,
  },
});
