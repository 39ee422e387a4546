import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/_components';
import { FidelityCardSvg } from '@/_components/svg';
import { normalizeWidPx } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { ENUM_PLACE_LIST_TYPE } from '@/services/navigation/routes';
import { openFidelityPlaces } from './fidelityPlaces';
import { Rules } from './Rules';

const seePlaces = () => {
  AnalyticsAdapter.registerEventOnDatabase('USUARIO_CARTAO_FIDELIDADE_VER_ESTABELECIMENTOS');
  openFidelityPlaces('FIDELITY_CARD_SCREEN', ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_LIST);
};

/** How a first card comes about. */
export const FidelityCardEmptyList = () => (
  <View style={styles.area}>
    <View style={styles.drawing}>
      <FidelityCardSvg stamps={0} />
    </View>
    <Text look="title" color="brand20" style={styles.centered}>
      Seus cartões ficarão aqui
    </Text>
    <Text style={styles.centered}>
      No momento você não possui nenhum cartão <Text face="montserratBold">ativo ou em progresso</Text>.
    </Text>
    <Text style={styles.centered}>Para ativar, faça um pedido em um estabelecimento participante.</Text>
    <Button textOne="ver estabelecimentos" onPress={seePlaces} />
    <Text look="title" color="brand20">
      Regras:
    </Text>
    <Rules
      rules={[
        'Pedidos cancelados ou rejeitados não são válidos.',
        'Válido para pedidos concluídos',
        'Válidos apenas para pedidos nos  estabelecimento participantes',
        'Não é valido em taxas de entrega ou taxas de serviços',
        'O prazo para utilização dos cupons será de duas semanas após o último pedido realizado.',
        'Somente para a opção pagamento online',
      ]}
    />
  </View>
);

const styles = StyleSheet.create({
  area: { gap: normalizeWidPx(14) },
  drawing: { alignItems: 'center' },
  centered: { textAlign: 'center' },
});
