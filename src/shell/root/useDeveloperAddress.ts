import { useEffect, useState } from 'react';
import { localStorageItems } from '@/services/storage';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';

const TAPS_BEFORE_CHOICE = 5;

/**
 * A development build asks for the server's address before it checks the session: after six taps on the logo, or at
 * once if it knows the address of the last run.
 */
export function useDeveloperAddress(isDevelopment: boolean) {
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
        setTaps(TAPS_BEFORE_CHOICE);
        setStoredAddress(address);
        setIsChoosing(true);
      })
      .catch(() => dispatch(showGeneralErrorModal('Não foi possível obter a url de DEV')));
  }, [dispatch, isDevelopment]);

  const onLogoPress = () => {
    if (taps === TAPS_BEFORE_CHOICE) setIsChoosing(true);
    else setTaps(taps + 1);
  };
  return { isChoosing, storedAddress, onLogoPress, onChosen: () => setIsChoosing(false) };
}
