import { StyleSheet, View } from 'react-native';
import { Button, Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';

type NothingFoundProps = {
  /** Offered when the search itself failed. */
  onRetry?: () => void;
};

export const NothingFound = ({ onRetry }: NothingFoundProps) => (
  <View accessibilityLiveRegion="polite" style={styles.area}>
    <Icon name="location-off" size={normalizeWidPx(32)} color={colors.defaultGray20} />
    <Text look="name" face="montserratBold">
      Ei, cadê você?
    </Text>
    <Text size="sizeBody" style={styles.text}>
      Não encontramos nenhum endereço
    </Text>
    <Text look="label" color="newBrandLightPurple" style={styles.hint}>
      Tente o CEP, nome da rua ou o do local onde você está.
    </Text>
    {onRetry && <Button colorScheme="transparentPurple" textOne="tentar de novo" onPress={onRetry} />}
  </View>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: normalizeWidPx(6), padding: normalizeWidPx(20) },
  text: {
    textAlign: 'center',
  },
  hint: {
    textAlign: 'center',
  },
});
