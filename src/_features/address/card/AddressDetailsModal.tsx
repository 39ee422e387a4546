import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Icon, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import type { DeliveryAddress } from '@/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { tellFailure } from '@/store/actions/noticeActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { useDeleteAddress } from '../queries/savedAddresses';
import { AddressLines } from './AddressLines';
import { ADDRESS_TYPE_ICONS, ENUM_PLACE_ADDRESS_TYPE } from './addressTypes';

type AddressDetailsModalProps = {
  address: DeliveryAddress;
  isVisble: boolean;
  onUpdateAddress: (address: DeliveryAddress) => void;
  onClose: () => void;
  isDeleteAvailable?: boolean;
};

const NOT_REMOVED = 'Não conseguimos remover este endereço. Tente de novo.';

export function AddressDetailsModal({
  address,
  isVisble,
  onUpdateAddress,
  onClose,
  isDeleteAvailable = true,
}: AddressDetailsModalProps) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(selectSignedInUsuario)?._id ?? '';
  const deletion = useDeleteAddress({
    onSuccess: onClose,
    onError() {
      if (isVisble) return;
      // The sheet, closed meanwhile, would say it only when it is opened again.
      deletion.reset();
      dispatch(tellFailure(NOT_REMOVED));
    },
  });

  const close = () => {
    if (deletion.isError) deletion.reset();
    onClose();
  };
  const edit = () => {
    close();
    onUpdateAddress(address);
  };

  return (
    <Dialog
      visible={isVisble}
      handleClose={close}
      aria-label="Detalhes do endereço de entrega"
      contentContainerStyle={styles.content}
    >
      <Text look="title" face="montserratSemiBold" accessibilityRole="header" style={styles.title}>
        Endereço de entrega
      </Text>
      <View style={styles.address}>
        <Icon
          name={ADDRESS_TYPE_ICONS[address.tipoLocal ?? ENUM_PLACE_ADDRESS_TYPE.OTHER]}
          size={normalizeWidPx(24)}
          color={colors.newBrand}
        />
        <AddressLines address={address} />
      </View>
      {deletion.isError && (
        <Text look="label" color="newBrandRed" accessibilityLiveRegion="polite" style={styles.failure}>
          {NOT_REMOVED}
        </Text>
      )}
      <Button textOne="editar endereço" disabled={deletion.isPending} onPress={edit} />
      {isDeleteAvailable && (
        <Button
          colorScheme="transparentPurple"
          textOne="remover endereço"
          loading={deletion.isPending}
          onPress={() => address._id && deletion.mutate({ addressId: address._id, userId })}
        />
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { gap: normalizeWidPx(12) },
  title: {
    marginBottom: normalizeWidPx(4),
    textAlign: 'center',
  },
  failure: {
    textAlign: 'center',
  },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    marginBottom: normalizeWidPx(8),
    padding: normalizeWidPx(16),
    borderRadius: normalizeWidPx(12),
    backgroundColor: colors.sutil,
  },
});
