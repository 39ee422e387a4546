import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { getPedidoStatusData } from '@/catalogue/orders/orderStatus';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { PlaceAvaliacaoStatus } from '@/config/constants';
import { dayjs } from '@/config/dates';
import { colors, normalizeWidPx } from '@/config/theme';
import { humanizeOrderDate, moneyLabel } from '@/helpers';
import { AvaliacaoNota } from '@/legacy-components/AvaliacaoNota';
import type { OrderListEntry } from '@/records';
import { serverNow } from '@/services/http/serverTime';
import { AvatarPlaceThumb } from '@/services/images';

/** Room for the four lines of an order whose payment is being authorised and whose place has written. */
export const ORDER_ROW_HEIGHT = normalizeWidPx(96);

type PedidoItemListaProps = { pedido: OrderListEntry; onPress: (pedido: OrderListEntry) => void };

/** An order in the list: how it stands, where it was placed, and what waits for the person. */
export function PedidoItemLista({ pedido, onPress }: PedidoItemListaProps) {
  const { status, place, precoTotal, createdAt } = pedido;
  const avatar = useImageOrDefault(place?.avatar);
  const shown = getPedidoStatusData(status, place?.tipoProducao);
  return (
    <Touchable activeOpacity={0.8} onPress={() => onPress(pedido)} style={styles.row}>
      <View style={styles.pictures}>
        <Image source={shown?.img} accessibilityLabel={shown?.nome} style={styles.status} />
        <Picture source={AvatarPlaceThumb(avatar?.publicId, avatar?.version)} style={styles.avatar} />
      </View>
      <View style={styles.texts}>
        {status === 'PAGAMENTO_PENDENTE' ? (
          <PaymentLine text="pagamento pendente" />
        ) : (
          <Text look="label">{pedido.codigo}</Text>
        )}
        {status === 'PROCESSANDO_PAGAMENTO' && <PaymentLine text="autorizando pagamento" />}
        <Text look="name" numberOfLines={1}>
          {place?.nomeExibicao}
        </Text>
        <Waiting pedido={pedido} />
      </View>
      <View style={styles.end}>
        <Text look="name">{moneyLabel(precoTotal)}</Text>
        <Text look="small" size="sizeMini">
          {humanizeOrderDate(createdAt)}
        </Text>
      </View>
    </Touchable>
  );
}

const PaymentLine = ({ text }: { text: string }) => (
  <Text look="small" face="montserratBold" color="newBrandRed" numberOfLines={1}>
    {text}
  </Text>
);

const LEAST_EVALUATED = 6;
const DAYS_TO_EVALUATE = 15;
const MOST_COUNTED = 8;

/** An evaluation that can still be made, the one that was made, or messages that were not read. */
function Waiting({ pedido }: { pedido: OrderListEntry }) {
  const { avaliacao, precoTotal, quantityOfUnreadMessages = 0 } = pedido;
  if (!avaliacao) return quantityOfUnreadMessages > 0 && <UnreadMessages count={quantityOfUnreadMessages} />;
  if (avaliacao.status !== PlaceAvaliacaoStatus.TICKET) return <AvaliacaoNota minimal nota={avaliacao.notaFinal} />;
  const isInTime = dayjs(serverNow()).diff(avaliacao.createdAt, 'day') < DAYS_TO_EVALUATE;
  return (
    precoTotal >= LEAST_EVALUATED &&
    isInTime && (
      <Text look="label" face="montserratBold" color="warning20">
        AVALIE AGORA
      </Text>
    )
  );
}

const UnreadMessages = ({ count }: { count: number }) => (
  <View accessible aria-label={`Mensagens não lidas: ${count}`} style={styles.chat}>
    <Icon name="chat" size={normalizeWidPx(20)} color={colors.brand20} />
    <View style={styles.badge}>
      <Text look="tiny" face="montserratBold" color="white">
        {count > MOST_COUNTED ? '9+' : count}
      </Text>
    </View>
  </View>
);

const STATUS = normalizeWidPx(60);
const AVATAR = normalizeWidPx(40);
const OVERHANG = normalizeWidPx(18);

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    paddingHorizontal: normalizeWidPx(14),
    borderBottomWidth: 1,
    borderBottomColor: colors.defaultGray30,
  },
  pictures: { width: STATUS + OVERHANG, height: STATUS },
  status: { width: STATUS, height: STATUS },
  avatar: {
    position: 'absolute',
    right: 0,
    bottom: -normalizeWidPx(8),
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    borderWidth: 1,
    borderColor: colors.white,
    backgroundColor: colors.sutil,
  },
  texts: { flex: 1, gap: normalizeWidPx(3) },
  end: { alignItems: 'flex-end', gap: normalizeWidPx(6) },
  chat: { alignSelf: 'flex-start', paddingRight: normalizeWidPx(12) },
  badge: {
    position: 'absolute',
    top: -normalizeWidPx(4),
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: normalizeWidPx(17),
    height: normalizeWidPx(17),
    paddingHorizontal: normalizeWidPx(3),
    borderRadius: normalizeWidPx(9),
    backgroundColor: colors.newBrandRed,
  },
});
