import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Dialog, Icon, Text, Touchable } from '@/_components';
import { colors, normalizeWidPx, tipografy, touchHeight } from '@/config/theme';
import { joined } from '@/helpers';
import { appState } from '@/platform/appState';
import { crashReports } from '@/platform/crashReports';
import { opener } from '@/platform/opener';
import type { ParsedPlaceAddress } from '@/records';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { checkLocationPermission, isAllowed, requestLocationPermission, useLocatedAddress } from './useLocatedAddress';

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

/** "Rua Recife, 45 - Barra, Salvador - BA". */
function addressLine({ logradouro, numero, bairro, municipio, uf }: ParsedPlaceAddress): string {
  const street = joined(', ', logradouro, numero);
  return joined(' - ', joined(', ', joined(' - ', street, bairro), municipio), uf);
}

type PermissionDeniedDialogProps = {
  visible: boolean;
  onOpenSettings: () => void;
  onClose: () => void;
};

function PermissionDeniedDialog({ visible, onOpenSettings, onClose }: PermissionDeniedDialogProps) {
  return (
    <Dialog
      visible={visible}
      position="center"
      handleClose={onClose}
      aria-label="Acesso à localização"
      contentContainerStyle={styles.content}
    >
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Ops!{'\n'}
        <Text color="newBrandRed"> O acesso a localização foi negado</Text>
      </Text>
      <Text style={styles.question}>Você deseja permitir o acesso a localização nas configurações do seu celular?</Text>
      <Button textOne="permitir acesso a localização" onPress={onOpenSettings} />
      <Button colorScheme="transparentPurple" textOne="continuar sem localização" onPress={onClose} />
    </Dialog>
  );
}

/** Waits, once, for the person to come back from the phone's settings. */
function useReturnFromSettings(onReturn: () => void) {
  const waiting = useRef<{ remove(): void }>(undefined);
  useEffect(() => () => waiting.current?.remove(), []);

  return () => {
    waiting.current?.remove();
    waiting.current = appState.addChangeListener((state) => {
      if (state !== 'active') return;
      waiting.current?.remove();
      onReturn();
    });
  };
}

const styles = StyleSheet.create({
  // There is room for the address from the start: what lies below does not move when it is found.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidPx(12),
    minHeight: touchHeight(50),
  },
  texts: { flexShrink: 1, gap: normalizeWidPx(2) },
  content: { gap: normalizeWidPx(16) },
  title: {
    textAlign: 'center',
    lineHeight: tipografy.sizeTitle02 * 1.4,
  },
  question: {
    textAlign: 'center',
    lineHeight: tipografy.sizeSubTitle * 1.4,
  },
});
