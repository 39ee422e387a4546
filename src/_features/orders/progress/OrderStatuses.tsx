import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/_components';
import { getPedidoStatusData, PedidoStatus, type PedidoStatusData } from '@/catalogue/orders/orderStatus';
import { PLACE_TIPO_PRODUCAO } from '@/config/constants';
import { normalizeWidPx, WIDTH_SCREEN_PERCENT } from '@/config/theme';

type OrderStatusesProps = {
  orderStatus: string;
  /** How the place works: a market's staff pick the products, a kitchen makes them. */
  placeOrderType: string;
  /** False when the person picks the order up. */
  isDeliveryActive: boolean;
};

/** The pictures follow the place and the way of delivery; which one is lit, and its name, follow the status. */
const picturesOf = ({ placeOrderType, isDeliveryActive }: OrderStatusesProps) => {
  const { AGUARDANDO_APROVACAO, APROVADO, EM_SEPARACAO, EM_PRODUCAO, A_CAMINHO, PRONTO, ENTREGUE } = PedidoStatus;
  const preparation = placeOrderType === PLACE_TIPO_PRODUCAO.SEPARACAO ? EM_SEPARACAO : EM_PRODUCAO;
  return [
    AGUARDANDO_APROVACAO.img,
    APROVADO.img,
    preparation.img,
    isDeliveryActive ? A_CAMINHO.img : PRONTO.imgPurple,
    ENTREGUE.imgPurple,
  ];
};

/** Shows the status as one of the order's steps, or alone where it is none of them, like that of a cancelled order. */
export function OrderStatuses(props: OrderStatusesProps) {
  const data = getPedidoStatusData(props.orderStatus, props.placeOrderType);
  if (data?.step === null) {
    return (
      <View style={styles.single}>
        <Image source={data.img} style={styles.picture} />
        <StatusName data={data} text={data.nome} />
      </View>
    );
  }
  return (
    <View accessible aria-label={data?.nome} style={styles.steps}>
      {picturesOf(props).map((picture, index) => {
        const isLit = data?.step === index + 1;
        return (
          <View key={index} style={styles.step}>
            <Image
              source={picture}
              accessibilityLabel=""
              contentFit="contain"
              style={[styles.stepPicture, !isLit && styles.dimmed]}
            />
            {isLit && <StatusName data={data} text={data?.label} isSmall />}
          </View>
        );
      })}
    </View>
  );
}

type StatusNameProps = { data?: PedidoStatusData; text?: string; isSmall?: boolean };

const StatusName = ({ data, text, isSmall }: StatusNameProps) => (
  <Text look={isSmall ? 'small' : 'text'} face="montserratSemiBold" color={data?.color} style={styles.name}>
    {text}
  </Text>
);

const PICTURE = normalizeWidPx(60);
const STEP = WIDTH_SCREEN_PERCENT(15);

const styles = StyleSheet.create({
  single: { alignItems: 'center', gap: normalizeWidPx(8) },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  steps: { flexDirection: 'row', justifyContent: 'space-evenly' },
  step: { width: STEP + 10, alignItems: 'center' },
  stepPicture: { width: STEP, height: STEP, margin: 5 },
  dimmed: { opacity: 0.3 },
  name: { textAlign: 'center' },
});
