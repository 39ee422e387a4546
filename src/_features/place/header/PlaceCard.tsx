import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { PlaceSvgDeliveryman } from '@/_components/svg';
import { CashbackBadge } from '@/catalogue/CashbackBadge';
import { takesCards } from '@/catalogue/places/placeFacts';
import { useGivesCashback } from '@/catalogue/useGivesCashback';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx } from '@/config/theme';
import { humanizePlaceOpenCloseTimeV2, moneyLabel, numberLabel } from '@/helpers';
import type { PlaceRecord } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppSelector } from '@/store';

/** The card begins here. Above it the cover shows. */
export const CARD_TOP = normalizeWidPx(120);

type PlaceCardProps = { place: PlaceRecord };

/** Whether a place delivers now, when, for how much, and how it is paid. */
export function PlaceCard({ place }: PlaceCardProps) {
  const { entregaGratisAPartir = 0, precoEntrega = 0, scheduleDelivery } = place;
  return (
    <View style={styles.card}>
      <View style={styles.facts}>
        <PlaceCardInfo place={place} />
        <PlaceCardAvatar place={place} />
      </View>
      {entregaGratisAPartir > 0 && precoEntrega > 0 && (
        <Text look="label" face="montserratSemiBold" color="brand20" style={styles.freeDelivery}>
          Entrega grátis a partir de {moneyLabel(entregaGratisAPartir)}
        </Text>
      )}
      <View style={styles.marks}>
        <PlaceCardRating place={place} />
        <PlaceCardSpotlightPayment place={place} />
        {scheduleDelivery?.isActive && (
          <View style={styles.mark}>
            <PlaceSvgDeliveryman width={px(16)} height={px(16)} />
            <Text look="label">Entrega agendada</Text>
          </View>
        )}
      </View>
    </View>
  );
}

function PlaceCardInfo({ place }: PlaceCardProps) {
  const { isAberto, proximaAbertura, proximoFechamento, pedidoMinimo, tempoEntregaLabel, precoEntrega } = place;
  const { message, hour } = humanizePlaceOpenCloseTimeV2(place);
  return (
    <View style={styles.info}>
      <Text face="montserratBold" color={isAberto ? 'success20' : 'newBrandRed'}>
        {isAberto ? 'Loja aberta' : 'Loja fechada'}
      </Text>
      {Boolean(proximaAbertura || proximoFechamento) && (
        <Text look="label">
          {message}
          <Text face="montserratBold">{hour}</Text>
        </Text>
      )}
      {pedidoMinimo ? (
        <Text look="label">
          Pedido mínimo <Text face="montserratBold">{moneyLabel(pedidoMinimo)}</Text>
        </Text>
      ) : (
        <Text look="label">Sem pedido mínimo</Text>
      )}
      {(tempoEntregaLabel || precoEntrega !== undefined) && (
        <Text look="label">
          Entrega <Text face="montserratBold">{tempoEntregaLabel}</Text>
          {precoEntrega !== undefined && (
            <Text face="montserratBold" color={precoEntrega === 0 ? 'success20' : undefined}>
              {` • ${precoEntrega === 0 ? 'Grátis' : moneyLabel(precoEntrega)}`}
            </Text>
          )}
        </Text>
      )}
    </View>
  );
}

const openInfo = (place: PlaceRecord) => navigate(Routes.placeInfo, { place });

function PlaceCardAvatar({ place }: PlaceCardProps) {
  const avatar = useImageOrDefault(place.avatar);
  const hasCashback = useGivesCashback(place);
  return (
    <Touchable aria-label={`Sobre ${place.nomeExibicao}`} onPress={() => openInfo(place)}>
      <Picture priority="high" source={AvatarPlaceThumb(avatar?.publicId, avatar?.version)} style={styles.avatar} />
      {hasCashback && (
        <View style={styles.badge}>
          <CashbackBadge size={px(36)} />
        </View>
      )}
    </Touchable>
  );
}

function PlaceCardRating({ place }: PlaceCardProps) {
  if (!place.notaAvaliacao) return null;
  return (
    <Touchable
      hitSlop={{ left: 8, right: 4 }}
      onPress={() => navigate(Routes.placeAvaliacoes, { place })}
      style={styles.mark}
    >
      <Icon name="star" size={px(16)} color={colors.newBrandDarkYellow} />
      <Text look="label">
        {numberLabel(place.notaAvaliacao)}
        {!place.scheduleDelivery?.isActive && ' (ver avaliações)'}
      </Text>
    </Touchable>
  );
}

function PlaceCardSpotlightPayment({ place }: PlaceCardProps) {
  const isPaidOnline = useAppSelector(({ layout }) => layout.pagamentoOnlineVisible && place.pagamentoOnlineIsAtivo);
  const [icon, size, text] = isPaidOnline
    ? (['smartphone', 16, 'Pague pelo App'] as const)
    : takesCards(place)
      ? (['credit-card', 19, 'Pague com cartão'] as const)
      : (['payments', 22, 'Pague em dinheiro'] as const);
  return (
    <Touchable onPress={() => openInfo(place)} style={styles.mark}>
      <Icon name={icon} size={px(size)} color={colors.brand20} />
      <Text look="label">{text}</Text>
    </Touchable>
  );
}

const px = normalizeWidPx;
const AVATAR = px(100);
const MARK_HEIGHT = 44;

const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    gap: px(8),
    marginTop: CARD_TOP,
    marginHorizontal: px(8),
    paddingTop: px(12),
    paddingHorizontal: px(12),
    borderRadius: px(18),
    backgroundColor: colors.white,
    boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.18)',
  },
  facts: { flexDirection: 'row', gap: px(8) },
  info: { flex: 1, justifyContent: 'space-between' },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    backgroundColor: colors.sutil,
  },
  badge: { position: 'absolute', right: -3, bottom: -3 },
  freeDelivery: {
    alignSelf: 'center',
    paddingVertical: px(4),
    paddingHorizontal: px(12),
    borderWidth: 1,
    borderColor: colors.brand20,
    borderRadius: px(14),
  },
  marks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', columnGap: px(6) },
  mark: { flexDirection: 'row', alignItems: 'center', gap: px(4), height: MARK_HEIGHT },
});
