import { StyleSheet, View } from 'react-native';
import { PageWrapper, Text } from '@/_components';
import { SuccessfulFlowSvg } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { openOrderAboveList, useRouteParams, useScreenNavigation } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';

/** Says that the staff has received a request, about an order or anything else. */
export function SuccessfulFlow() {
  const { title, message, pedido } = useRouteParams(Routes.successfulFlow);
  const navigation = useScreenNavigation();
  const redirectToPedidoScreen = () =>
    pedido ? openOrderAboveList({ pedido, pedidoScreenMustReRender: true }) : navigation.goBack();

  return (
    <PageWrapper
      barTitle={title && message ? title : ''}
      chevronDirection="left"
      onChevronPress={redirectToPedidoScreen}
      scrollable
      contentStyle={styles.content}
    >
      <SuccessfulFlowSvg width={normalizeWidPx(279)} height={normalizeWidPx(210)} />
      <View style={styles.texts}>
        <Text look="title" accessibilityRole="header" style={styles.centered}>
          {'Sua solicitação foi\nenviada com sucesso!'}
        </Text>
        <Text style={styles.centered}>
          {'Logo logo nossa equipe entrará em\ncontato com você, fique atento ao\n'}
          <Text face="montserratBold">e-mail cadastrado</Text>.
        </Text>
      </View>
    </PageWrapper>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidPx(32),
    padding: normalizeWidPx(24),
    backgroundColor: colors.white,
  },
  texts: { gap: normalizeWidPx(16) },
  centered: { textAlign: 'center' },
});
