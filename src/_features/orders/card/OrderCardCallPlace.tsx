import { StyleSheet, View } from 'react-native';
import { Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { Pedido } from '@/records';
import { useScreenNavigation } from '@/services/navigation';
import { ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { OrderCardCta } from './OrderCardCta';

/** The screen on which the person says what it is about, and calls. */
function useNavigateContactPlace({ order: { place } }: { order: Pedido }) {
  const navigation = useScreenNavigation();
  const navigateContactPlace = () => {
    const { nomeExibicao, _id, celular, telefone } = place;
    navigation.navigate(ROOT_ROUTES.CHAT, {
      screen: Routes.contatoComEstabelecimento,
      params: { place: { nomeExibicao, _id, celular, telefone } },
    });
  };
  return { navigateContactPlace };
}

export function OrderCardCallPlace({ order }: { order: Pedido }) {
  const { navigateContactPlace } = useNavigateContactPlace({ order });
  return (
    <OrderCardCta separator disabled={!order.place} onPress={navigateContactPlace}>
      <View style={styles.line}>
        <Icon name="phone" size={normalizeWidPx(15)} color={colors.brand20} />
        <Text face="montserratSemiBold" color="brand20">
          Ligar para o estabelecimento
        </Text>
      </View>
    </OrderCardCta>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(8) },
});
