import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { checkIfStringHasCanceladoText, PedidoStatus, type PedidoStatusData } from '@/catalogue/orders/orderStatus';
import { colors, normalizeWidPx, PAGE_EDGE, WIDTH_SCREEN_PERCENT } from '@/config/theme';
import type { Pedido } from '@/records';

type OrderProgressProps = { order: Pick<Pedido, 'status' | 'isFinalizadoFechado' | 'usuarioNaoRecebeu'> };

/** What happens now, in a sentence. The red notices take its place. */
export function OrderProgress({ order: { status, isFinalizadoFechado, usuarioNaoRecebeu } }: OrderProgressProps) {
  const { statusMessage, deliveryProgressPercentage = 0 } =
    (PedidoStatus as Partial<Record<string, PedidoStatusData>>)[status] ?? {};
  if (isFinalizadoFechado || usuarioNaoRecebeu || !statusMessage) return null;
  return (
    <View>
      <Text look="small" color="defaultGray60" style={styles.message}>
        {statusMessage}
      </Text>
      {deliveryProgressPercentage > 0 && <ProgressBar percentage={deliveryProgressPercentage} />}
    </View>
  );
}

const ProgressBar = ({ percentage }: { percentage: number }) => (
  <View
    role="progressbar"
    aria-label="Andamento do pedido"
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={percentage}
    style={styles.track}
  >
    <View style={[styles.bar, { width: WIDTH_SCREEN_PERCENT(percentage) }]} />
  </View>
);

type OrderWarningMessageProps = {
  order: Pick<Pedido, 'status' | 'place' | 'isFinalizadoFechado' | 'usuarioNaoRecebeu'>;
};

const ENDED = [PedidoStatus.REJEITADO.sigla, PedidoStatus.ENTREGUE.sigla] as string[];
const WITH_THE_COURIER = [PedidoStatus.A_CAMINHO.sigla, PedidoStatus.PRONTO.sigla] as string[];

export function OrderWarningMessage({ order }: OrderWarningMessageProps) {
  const { status, place, isFinalizadoFechado, usuarioNaoRecebeu } = order;
  const hasEnded = ENDED.includes(status) || checkIfStringHasCanceladoText(status);
  return (
    <>
      {isFinalizadoFechado && !hasEnded && (
        <Text look="small" color="danger20" style={styles.message}>
          Esse pedido foi realizado quando o estabelecimento estava fechado. Iremos entregar o mais rápido possível no
          nosso próximo horário de abertura.
        </Text>
      )}
      {usuarioNaoRecebeu && WITH_THE_COURIER.includes(status) && (
        <Text look="small" color="danger20" style={styles.message}>
          {place?.nomeExibicao} foi notificado(a) que o pedido não foi recebido. O status do pedido foi alterado para{' '}
          {PedidoStatus[status as 'A_CAMINHO' | 'PRONTO'].label}.
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  message: { marginTop: normalizeWidPx(20), paddingHorizontal: PAGE_EDGE, textAlign: 'center' },
  track: { height: normalizeWidPx(2), marginTop: normalizeWidPx(15), backgroundColor: colors.defaultGray40 },
  bar: { height: normalizeWidPx(2), backgroundColor: colors.brand20 },
});
