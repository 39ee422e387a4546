import { StyleSheet, View } from 'react-native';
import { Button, PageWrapper, Text } from '@/_components';
import { normalizeWidPx, PAGE_EDGE } from '@/config/theme';
import { format } from '@/helpers';
import type { FidelityCard } from '@/records';
import { useRouteParams } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { FidelityCardItem } from './FidelityCardItem';
import { FidelityCardSeeRegulation } from './FidelityCardSeeRegulation';
import { Rules } from './Rules';

export function FidelityCardDetails() {
  const { fidelityCard } = useRouteParams(Routes.fidelityCardDetails);
  return (
    <PageWrapper barTitle="Cartão Fidelidade" chevronDirection="left" scrollable contentStyle={styles.page}>
      <FidelityCardRules fidelityCard={fidelityCard} />
    </PageWrapper>
  );
}

function FidelityCardRules({ fidelityCard }: { fidelityCard: FidelityCard }) {
  const { _id, place, expirationDate } = fidelityCard;
  const { navigateToPlace } = useNavigateToPlace();
  const buy = () =>
    navigateToPlace({
      place,
      clickSourceList: ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_DETAILS,
      listType: ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_DETAILS,
      viewAux: _id,
    });
  return (
    <View style={styles.content}>
      <FidelityCardItem fidelityCard={fidelityCard} isRedirectToFidelityCardDetailsDisabled />
      <Text look="title" color="brand20">
        Regras:
      </Text>
      <Rules
        rules={[
          `Válido para pedidos até ${format(expirationDate, 'dd/MM')} às ${format(expirationDate, 'hh:mm')}.`,
          'Pedidos cancelados ou rejeitados não são válidos.',
          'Válido para pedidos concluídos.',
          'Válidos apenas para pedidos neste estabelecimento.',
          'O prazo para utilização dos cupons será de duas semanas após o último pedido realizado.',
          'Válido até atingir o limite de recompensas.',
        ]}
      />
      <Button textOne="comprar agora" onPress={buy} style={styles.button} />
      <FidelityCardSeeRegulation />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: PAGE_EDGE },
  content: { gap: normalizeWidPx(12) },
  button: { marginTop: normalizeWidPx(12) },
});
