import { StyleSheet, View } from 'react-native';
import { Icon, Skeleton, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { DeliveryAddress, PlaceAddress } from '@/records';
import { districtOf, streetOf } from './addressText';
import type { CartOrder } from './order';

type DeliveryOrPickUpProps = {
  order: CartOrder;
  isCheckingAddress: boolean;
  /** The server has not said yet whether the place delivers there. */
  isAddressNew: boolean;
  onDeliveryChange: (isDelivery: boolean) => void;
  onAddressPress: () => void;
};

/** How the order gets to the person: to which address, or from where they pick it up. */
export function DeliveryOrPickUp({
  order,
  isCheckingAddress,
  isAddressNew,
  onDeliveryChange,
  onAddressPress,
}: DeliveryOrPickUpProps) {
  const { place, isDelivery, address } = order;
  return (
    <View style={styles.block}>
      <View accessibilityRole="tablist" style={styles.modes}>
        <Mode name="entrega" isActive={isDelivery} onPress={() => onDeliveryChange(true)} />
        {place.aceitaRetiradaPedido && (
          <Mode name="retirada" isActive={!isDelivery} onPress={() => onDeliveryChange(false)} />
        )}
      </View>
      {isDelivery ? (
        <Touchable disabled={isCheckingAddress} onPress={onAddressPress} style={styles.row}>
          <Icon name="place" size={PICTURE} color={colors.newBrandRed} />
          <View style={styles.texts}>
            {isAddressNew ? (
              <>
                <Skeleton width="80%" height={normalizeWidPx(12)} />
                <Skeleton width="55%" height={normalizeWidPx(12)} />
              </>
            ) : address ? (
              <AddressText address={address} />
            ) : (
              <Text look="label" face="montserratBold" color="newBrandRed">
                Selecione um endereço disponível
              </Text>
            )}
          </View>
          <Icon name="chevron-right" size={normalizeWidPx(24)} color={colors.brand20} />
        </Touchable>
      ) : (
        <View style={styles.row}>
          <Icon name="storefront" size={PICTURE} color={colors.newBrandRed} />
          <View style={styles.texts}>
            <Text look="small" size="sizeSuperMini" face="montserratBold" color="defaultGray70">
              Retire seu pedido em
            </Text>
            {place.endereco && <AddressText address={place.endereco} />}
          </View>
        </View>
      )}
    </View>
  );
}

type ModeProps = { name: string; isActive: boolean; onPress: () => void };

const Mode = ({ name, isActive, onPress }: ModeProps) => (
  <Touchable accessibilityRole="tab" aria-selected={isActive} onPress={onPress} style={styles.mode}>
    <Text face="montserratBold" size="sizeTitle01" color={isActive ? 'brand20' : 'brownGray'}>
      {name}
    </Text>
  </Touchable>
);

const AddressText = ({ address }: { address: DeliveryAddress | PlaceAddress }) => (
  <Text look="label" face="montserratBold" numberOfLines={4}>
    {`${streetOf(address)}\n${districtOf(address)}`}
  </Text>
);

const PICTURE = normalizeWidPx(34);

const styles = StyleSheet.create({
  block: { gap: normalizeWidPx(4) },
  modes: { flexDirection: 'row', gap: normalizeWidPx(20) },
  mode: { justifyContent: 'center', minHeight: 44 },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidPx(10), minHeight: normalizeWidPx(52) },
  texts: { flex: 1, gap: normalizeWidPx(6) },
});
