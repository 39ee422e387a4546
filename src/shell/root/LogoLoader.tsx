import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ENV } from '@/config/constants';
import { ButtonMain } from '@/legacy-components';
import { AnalyticsAdapter } from '@/services/analytics';
import { latestOnly } from '@/services/latest';
import { useAppSelector } from '@/store';
import { LogoScreen } from './LogoScreen';
import { ModalDevUrl } from './ModalDevUrl';
import { checkSession } from './setOut';
import { useDeveloperAddress } from './useDeveloperAddress';

const isDevelopment = ENV === 'DEV';

const checks = latestOnly();

/** Shows while the stored session is checked: a check that ends well takes this screen away. */
export function LogoLoader() {
  const { isChoosing, storedAddress, onLogoPress, onChosen } = useDeveloperAddress(isDevelopment);
  const mustUpdate = useAppSelector(({ notification }) => notification.screen === 'MUST_UPDATE_APP_MODAL');
  const isFailureOnShow = useAppSelector(({ notification }) => notification.apiConnectionError);
  // The check that the start began may have ended before anything is drawn.
  const [isChecking, setIsChecking] = useState(!isFailureOnShow && !mustUpdate);

  const check = () => {
    const latest = checks.begin();
    setIsChecking(true);
    checkSession().finally(() => latest.isCurrent() && setIsChecking(false));
  };

  useEffect(() => {
    AnalyticsAdapter.registerScreenView('LogoLoaderScreen');
  }, []);

  // Closing the notice of a failed check, in whichever way, means to go on.
  const goOn = useEffectEvent(() => {
    if (!isDevelopment && !isFailureOnShow && !mustUpdate) check();
  });
  useEffect(() => goOn(), [isFailureOnShow]);

  return (
    <>
      <LogoScreen onLogoPress={isDevelopment ? onLogoPress : undefined}>
        {/* A notice of the failure offers the same above it. */}
        {isChecking
          ? undefined
          : !mustUpdate &&
            !isFailureOnShow && (
              <ButtonMain textFirst="Tentar" textEnd="novamente" onPress={check} style={styles.retry} />
            )}
      </LogoScreen>
      {isChoosing && (
        <ModalDevUrl
          apiUrl={storedAddress}
          onApplied={() => {
            onChosen();
            check();
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ retry: { width: 240 } });
