import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TarvoLogo } from '@/_components/svg';
import { ENV } from '@/config/constants';
import { colors } from '@/config/theme';
import { ButtonMain, Loader } from '@/legacy-components';
import { AnalyticsAdapter } from '@/services/analytics';
import { localStorageItems } from '@/services/storage';
import { useAppDispatch } from '@/store';
import { verificarAuth } from '@/store/actions/authActions';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { ModalDevUrl } from './ModalDevUrl';

const isDevelopment = ENV === 'DEV';
const TAPS_TO_CHOOSE_ADDRESS = 5;
const LOGO_SIZE = 220;

/** In a development build the session waits until an address was chosen: six taps on the logo, or the stored one. */
function useDeveloperAddress() {
  const dispatch = useAppDispatch();
  const [taps, setTaps] = useState(0);
  const [isChoosing, setIsChoosing] = useState(false);
  const [storedAddress, setStoredAddress] = useState('');

  useEffect(() => {
    if (!isDevelopment) return;
    localStorageItems.dynamicDevUrl
      .get()
      .then((address) => {
        if (!address) return;
        setTaps(TAPS_TO_CHOOSE_ADDRESS);
        setStoredAddress(address);
        setIsChoosing(true);
      })
      .catch(() => dispatch(showGeneralErrorModal('Não foi possível obter a url de DEV')));
  }, [dispatch]);

  const onLogoPress = () => {
    if (taps === TAPS_TO_CHOOSE_ADDRESS) setIsChoosing(true);
    else setTaps(taps + 1);
  };
  return { isChoosing, storedAddress, onLogoPress };
}

type LogoLoaderProps = {
  /** The session is known already: only the next screens are being loaded. */
  isWaiting?: boolean;
};

export function LogoLoader({ isWaiting = false }: LogoLoaderProps) {
  const dispatch = useAppDispatch();
  const { isChoosing, storedAddress, onLogoPress } = useDeveloperAddress();
  const [isChecking, setIsChecking] = useState(true);

  // A check that ended well takes this screen away; one that did not leaves the person a way to go on.
  const check = () => {
    setIsChecking(true);
    dispatch(verificarAuth()).finally(() => setIsChecking(false));
  };

  useEffect(() => {
    if (isWaiting) return;
    AnalyticsAdapter.registerScreenView('LogoLoaderScreen');
    if (!isDevelopment) check();
  }, [isWaiting]);

  return (
    <View style={styles.screen}>
      <View style={[styles.half, styles.upper]}>
        <Pressable disabled={!isDevelopment} onPress={onLogoPress} aria-label="Tarvo Delivery">
          <TarvoLogo width={LOGO_SIZE} height={LOGO_SIZE} />
        </Pressable>
      </View>
      <View style={[styles.half, styles.lower]}>
        {isChecking ? (
          <Loader color={colors.white} size="large" />
        ) : (
          <ButtonMain textFirst="Tentar" textEnd="novamente" onPress={check} style={styles.retry} />
        )}
      </View>
      {isChoosing && <ModalDevUrl apiUrl={storedAddress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.brand20 },
  half: { flex: 1, alignItems: 'center' },
  upper: { justifyContent: 'flex-end', paddingVertical: 10 },
  lower: { justifyContent: 'center' },
  retry: { width: 240 },
});
