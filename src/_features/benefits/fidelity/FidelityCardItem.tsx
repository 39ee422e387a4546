import { StyleSheet, View } from 'react-native';
import { ButtonIcon, Icon, Picture, Text, Touchable } from '@/_components';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { CARD_SHADOW, colors, normalizeWidPx } from '@/config/theme';
import { format, moneyLabel } from '@/helpers';
import type { FidelityCard } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, ROOT_ROUTES, Routes } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';
import { FidelityCardItemGradientCheck } from './FidelityCardItemGradientCheck';

type FidelityCardItemProps = {
  fidelityCard: FidelityCard;
  /** The card stands on the screen of its details, and leads nowhere. */
  isRedirectToFidelityCardDetailsDisabled?: boolean;
};

const ENDINGS: Record<string, string | undefined> = {
  EXPIRED: 'cupom expirado',
  USED: 'você já usou o cupom',
};

/** A place's stamp card: what it promises, and how far the person has come. */
export function FidelityCardItem({
  fidelityCard,
  isRedirectToFidelityCardDetailsDisabled = false,
}: FidelityCardItemProps) {
  const { place, qtOrdersToReward, ordersIds, rewardValue, expirationDate, status } = fidelityCard;
  const avatar = useImageOrDefault(place.avatar);
  const { navigateToPlace } = useNavigateToPlace();
  const isCompleted = status === 'COMPLETED';
  const ending = ENDINGS[status];
  // A full card has earned every one of its stamps, whatever became of its orders.
  const stamps = isCompleted ? qtOrdersToReward : Math.min(ordersIds.length, qtOrdersToReward);

  const openPlace = () =>
    navigateToPlace({
      place,
      clickSourceList: 'FIDELITY_CARD_SCREEN',
      listType: isRedirectToFidelityCardDetailsDisabled
        ? ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_DETAILS
        : ENUM_PLACE_LIST_TYPE.CARTAO_FIDELIDADE_LIST,
      viewAux: fidelityCard._id,
    });

  return (
    <View testID={`fidelity-card-${fidelityCard._id}`} style={[styles.card, ending && styles.ended]}>
      <View style={styles.row}>
        <Touchable aria-label={place.nomeExibicao} hitSlop={10} onPress={openPlace}>
          <Picture source={AvatarPlaceThumb(avatar?.publicId, avatar?.version)} style={styles.avatar} />
        </Touchable>
        <View style={styles.texts}>
          <Text look="name" numberOfLines={1} onPress={openPlace} style={styles.name}>
            {place.nomeExibicao}
          </Text>
          <Text look="small">{`Compre ${qtOrdersToReward} vezes e ganhe ${moneyLabel(rewardValue)}`}</Text>
          <Text look="small">{`Válido até ${format(expirationDate, 'dd/MM/yyyy')}`}</Text>
        </View>
        {!isRedirectToFidelityCardDetailsDisabled && (
          <ButtonIcon
            icon="chevron-right"
            iconSize={normalizeWidPx(18)}
            iconColor={colors.defaultGray70}
            aria-label={`Detalhes do cartão de ${place.nomeExibicao}`}
            onPress={() => navigate(ROOT_ROUTES.MAIN, { screen: Routes.fidelityCardDetails, params: { fidelityCard } })}
          />
        )}
      </View>
      {isCompleted && <Text style={styles.centered}>Você completou este cartão!</Text>}
      <View accessible aria-label={`${stamps} de ${qtOrdersToReward} carimbos`} style={styles.stamps}>
        {Array.from({ length: qtOrdersToReward }, (_, stamp) => (
          <Stamp
            key={stamp}
            number={stamp + 1}
            isFilled={stamp < stamps}
            look={isCompleted ? 'completed' : ending ? 'ended' : 'inProgress'}
          />
        ))}
      </View>
      {isCompleted && (
        <Touchable onPress={openPlace} style={styles.link}>
          <Text face="montserratBold" color="brand20">
            Usar cupom
          </Text>
        </Touchable>
      )}
      {ending && <Text style={styles.centered}>{ending}</Text>}
    </View>
  );
}

type StampProps = { number: number; isFilled: boolean; look: 'completed' | 'inProgress' | 'ended' };

const Stamp = ({ number, isFilled, look }: StampProps) => (
  <View style={[styles.stamp, isFilled && styles.filled, isFilled && look === 'ended' && styles.filledOnce]}>
    {look === 'completed' ? (
      <FidelityCardItemGradientCheck />
    ) : isFilled ? (
      <Icon name="check" size={normalizeWidPx(18)} color={colors.white} />
    ) : (
      <Text look="label">{number}</Text>
    )}
  </View>
);

const AVATAR = normalizeWidPx(54);
const STAMP = normalizeWidPx(28);

const styles = StyleSheet.create({
  card: {
    gap: normalizeWidPx(12),
    marginBottom: normalizeWidPx(12),
    padding: normalizeWidPx(14),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  ended: { opacity: 0.7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(12) },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, backgroundColor: colors.defaultGray30 },
  texts: { flex: 1 },
  name: { paddingVertical: normalizeWidPx(4) },
  centered: { textAlign: 'center' },
  stamps: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: normalizeWidPx(8) },
  stamp: {
    alignItems: 'center',
    justifyContent: 'center',
    width: STAMP,
    height: STAMP,
    borderWidth: 1,
    borderColor: colors.defaultGray10,
    borderRadius: normalizeWidPx(6),
    backgroundColor: colors.white,
  },
  filled: { borderWidth: 0, backgroundColor: colors.brand20 },
  filledOnce: { backgroundColor: colors.defaultGray70 },
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: normalizeWidPx(16) },
});
