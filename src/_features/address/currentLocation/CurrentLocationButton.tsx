import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { crashReports } from '@/platform/crashReports';
import { opener } from '@/platform/opener';
import type { ParsedPlaceAddress } from '@/records';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { checkLocationPermission, isAllowed, requestLocationPermission } from './locationPermission';
import { PermissionDeniedDialog } from './PermissionDeniedDialog';
import { useLocatedAddress } from './useLocatedAddress';
import { useReturnFromSettings } from './useReturnFromSettings';

type CurrentLocationButtonProps = { onPress: (addressElements: ParsedPlaceAddress) => void };

export function CurrentLocationButton({ onPress }: CurrentLocationButtonProps) {
  const dispatch = useAppDispatch();
  const { address, isLocating, isLost, locate } = useLocatedAddress();
  const [isDenied, setIsDenied] = useState(false);

  const waitForReturn = useReturnFromSettings(async () => {
    if (isAllowed(await checkLocationPermission())) locate();
  });

  const askPermission = async () => {
    try {
      if (isAllowed(await requestLocationPermission())) locate();
      else setIsDenied(true);
    } catch {
      dispatch(showGeneralErrorModal('Ops, um erro inesperado aconteceu. Por favor, tente novamente.'));
    }
  };

  const openSettings = async () => {
    try {
      await opener.openSettings();
      setIsDenied(false);
      waitForReturn();
    } catch {
      crashReports.captureMessage('Error trying to open phone settings');
    }
  };

  const explanation = address
    ? addressLine(address)
    : isLost && 'Não encontramos você agora. Toque para tentar de novo.';
  const { icon, text } = isLocating ? LOCATING : address ? LOCATED : UNKNOWN;
  return (
    <>
      <Touchable
        activeOpacity={0.7}
        disabled={isLocating}
        onPress={() => (address ? onPress(address) : askPermission())}
        style={styles.row}
      >
        <Icon name={icon} size={normalizeWidPx(20)} color={colors.newBrand} />
        <View style={styles.texts}>
          <Text look="name" color="newBrand">
            {text}
          </Text>
          {!isLocating && explanation && (
            <Text look="small" numberOfLines={2}>
              {explanation}
            </Text>
          )}
        </View>
      </Touchable>
      <PermissionDeniedDialog visible={isDenied} onOpenSettings={openSettings} onClose={() => setIsDenied(false)} />
    </>
  );
}

const LOCATING = { icon: 'near-me', text: 'Localizando...' } as const;
const LOCATED = { icon: 'near-me', text: 'Usar minha localização atual' } as const;
const UNKNOWN = { icon: 'near-me-disabled', text: 'Permitir a localização' } as const;

/** "Rua Recife, 45 - Barra, Salvador - BA"; what was not found takes its separator along. */
function addressLine({ logradouro, numero, bairro, municipio, uf }: ParsedPlaceAddress): string {
  const join = (separator: string, ...parts: string[]) => parts.filter(Boolean).join(separator);
  const street = join(', ', logradouro, numero);
  return join(' - ', join(', ', join(' - ', street, bairro), municipio), uf);
}

const styles = StyleSheet.create({
  // There is room for the address from the start: what lies below does not move when it is found.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: Math.max(44, normalizeWidPx(50)),
  },
  texts: { flexShrink: 1, gap: normalizeWidPx(2) },
});
