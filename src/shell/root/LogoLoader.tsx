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

/** Shows while the stored session is checked. When the check ends well, the app takes its place. */
export function LogoLoader() {
  const { isChoosing, storedAddress, onLogoPress, onChosen } = useDeveloperAddress(isDevelopment);
  const mustUpdate = useAppSelector(({ notification }) => notification.screen === 'MUST_UPDATE_APP_MODAL');
  const isFailureOnShow = useAppSelector(({ notification }) => notification.apiConnectionError);
  // The check that began with the start may have ended before anything was drawn.
  const [isChecking, setIsChecking] = useState(!isFailureOnShow && !mustUpdate);

  const check = () => {
    const latest = checks.begin();
    setIsChecking(true);
    checkSession().finally(() => latest.isCurrent() && setIsChecking(false));
  };

  useEffect(() => {
    AnalyticsAdapter.registerScreenView('LogoLoaderScreen');
  }, []);

  // However the notice of a failed check is closed, the next check follows.
  const goOn = useEffectEvent(() => {
    if (!isDevelopment && !isFailureOnShow && !mustUpdate) check();
  });
  useEffect(() => goOn(), [isFailureOnShow]);

  return (
    <>
      <LogoScreen onLogoPress={isDevelopment ? onLogoPress : undefined}>
        {/* No button beneath a notice of the failure, which has one of its own. */}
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
