import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonIcon, Icon, Text, Touchable } from '@/_components';
import { feeText } from '@/catalogue/feeText';
import { colors, normalizeWidPx, touchHeight } from '@/config/theme';
import { joined } from '@/helpers';
import type { DeliveryAddress } from '@/records';
import { AddressDetailsModal } from './AddressDetailsModal';
import { AddressLines, districtLine, streetLine } from './AddressLines';
import { ADDRESS_TYPE_ICONS, ENUM_PLACE_ADDRESS_TYPE } from './addressTypes';

const LONG_PRESS_DELAY = 500;

type AddressCardProps = {
  address: DeliveryAddress;
  onSelectAddress: (address: DeliveryAddress) => void;
  /** The edit action of the details. */
  onUpdateAddress: (address: DeliveryAddress) => void;
  isActived: boolean;
  /** Shows the fee, and lets no address be chosen to which there is no delivery. */
  showDeliveryPrice?: boolean;
  isDeleteAvailable?: boolean;
};

export function AddressCard({
  address,
  onSelectAddress,
  onUpdateAddress,
  isActived,
  showDeliveryPrice = false,
  isDeleteAvailable,
}: AddressCardProps) {
  const [areDetailsOpen, setAreDetailsOpen] = useState(false);
  const isDisabled = showDeliveryPrice && !address.isDisponivel;

  const openDetails = () => setAreDetailsOpen(true);

  return (
    <View style={isDisabled && styles.disabled}>
      <Touchable
        activeOpacity={0.5}
        aria-label="Card de endereço"
        // Read out after the label, which is the same on all cards.
        aria-valuetext={joined(', ', address.alias, streetLine(address), districtLine(address))}
        aria-selected={isActived}
        delayLongPress={LONG_PRESS_DELAY}
        disabled={isDisabled}
        onLongPress={openDetails}
        onPress={() => onSelectAddress(address)}
        style={[styles.card, isActived && styles.active]}
      >
        <Icon
          name={ADDRESS_TYPE_ICONS[address.tipoLocal ?? ENUM_PLACE_ADDRESS_TYPE.OTHER]}
          size={normalizeWidPx(24)}
          color={colors.defaultGray20}
        />
        <AddressLines address={address} />
        <View style={styles.side}>{showDeliveryPrice && <DeliveryFeePill {...address} />}</View>
      </Touchable>
      {/* Beside the card and not in it: so a press here does not choose the address, and screen readers find both. */}
      <ButtonIcon
        aria-label="Opções do endereço de entrega"
        icon="more-vert"
        iconSize={normalizeWidPx(22)}
        iconColor={colors.defaultGray70}
        onPress={openDetails}
        style={styles.options}
      />
      <AddressDetailsModal
        address={address}
        isVisble={areDetailsOpen}
        isDeleteAvailable={isDeleteAvailable}
        onClose={() => setAreDetailsOpen(false)}
        onUpdateAddress={onUpdateAddress}
      />
    </View>
  );
}

const OPTIONS_SIZE = touchHeight(44);
const PADDING = normalizeWidPx(14);

function DeliveryFeePill({ precoEntrega = 0, isDisponivel = false }: Partial<DeliveryAddress>) {
  return (
    <Text
      face="montserratSemiBold"
      size="sizeMini"
      color={isDisponivel && precoEntrega === 0 ? 'midGreen' : 'defaultGray70'}
      style={styles.pill}
    >
      {isDisponivel ? feeText(precoEntrega) : 'sem entrega'}
    </Text>
  );
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.75 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: OPTIONS_SIZE * 1.8,
    padding: PADDING,
    borderWidth: 1,
    borderColor: colors.lightGrayToBorder,
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.white,
  },
  // A thicker frame and less padding: the content stays where it is.
  active: { padding: PADDING - 1, borderWidth: 2, borderColor: colors.newBrand },
  side: { alignSelf: 'flex-end', alignItems: 'flex-end', minWidth: OPTIONS_SIZE - PADDING },
  options: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: OPTIONS_SIZE,
    height: OPTIONS_SIZE,
  },
  pill: {
    paddingVertical: normalizeWidPx(3),
    paddingHorizontal: normalizeWidPx(8),
    borderRadius: normalizeWidPx(12),
    overflow: 'hidden',
    backgroundColor: colors.sutil,
  },
});
