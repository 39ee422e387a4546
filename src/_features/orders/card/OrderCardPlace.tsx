import { StyleSheet, View } from 'react-native';
import { Icon, Picture, Text, Touchable } from '@/_components';
import { useImageOrDefault } from '@/catalogue/useImageOrDefault';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { raiseInitials } from '@/helpers';
import type { Pedido } from '@/records';
import { AvatarPlaceThumb } from '@/services/images';
import { ENUM_PLACE_LIST_TYPE } from '@/services/navigation/routes';
import { useNavigateToPlace } from '@/services/navigation/useNavigateToPlace';

/** The place of the order. A press opens it. */
export function OrderCardPlace({ order }: { order: Pedido }) {
  const { place, codigo, entrega, latitudeUsuario, longitudeUsuario } = order;
  const { navigateToPlace } = useNavigateToPlace();
  const avatar = useImageOrDefault(place?.avatar);

  const openPlace = () =>
    navigateToPlace({
      place,
      clickSourceList: 'PEDIDO',
      listType: ENUM_PLACE_LIST_TYPE.PEDIDO_DETAILS,
      viewAux: codigo,
      orderAddress: {
        bairro: entrega?.endereco?.bairro ?? '',
        cityId: entrega?.endereco?.municipioId ?? '',
        latitudeUsuario,
        longitudeUsuario,
      },
    });

  return (
    <Touchable disabled={!place} onPress={openPlace} style={styles.row}>
      <Picture source={AvatarPlaceThumb(avatar?.publicId, avatar?.version)} style={styles.avatar} />
      <View style={styles.name}>
        <Text look="name">{raiseInitials(place?.nomeExibicao)}</Text>
      </View>
      <Icon name="chevron-right" size={normalizeWidPx(24)} color={colors.brand20} />
    </Touchable>
  );
}

const AVATAR = normalizeWidPx(32);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(10),
    minHeight: touchHeight(56),
    paddingVertical: normalizeWidPx(12),
  },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, backgroundColor: colors.sutil },
  name: { flex: 1 },
});
