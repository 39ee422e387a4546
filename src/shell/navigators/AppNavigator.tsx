import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { EggComponents } from '@/_features/engagement/EggComponents';
import { CLEAR_SALE_APP_KEY } from '@/config/constants';
import { colors } from '@/config/theme';
import { ClearSaleService } from '@/platform/fraud';
import { push } from '@/platform/push';
import { useFirstScreenStands } from '@/services/firstScreen';
import { navigationRef, useScreenChanges } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useBrowserBackKey } from '@/services/navigation/useBrowserBackKey';
import { type AppDispatch, useAppDispatch, useAppSelector } from '@/store';
import { setClearSaleSessionId } from '@/store/actions/authActions';
import { screenChange, verifyPgtoOnlineVisible } from '@/store/actions/navActions';
import { selectSignedInUsuario } from '@/store/selectors';
import { onNotificationOpened } from '../links/pushOpened';
import { ErrorBoundary } from './ErrorBoundary';
import { NO_LINKING, useAppAddresses } from './linking';
import { openInItsNavigator } from './openInItsNavigator';
import { AddressesStack, RootStack } from './RootStack';
import { preloadPlace } from './subRootNavigator';
import { useExitKey } from './useExitKey';

/** Every signed-in period has a session of its own with the fraud collector; it goes along with each order. */
async function initClearSale(dispatch: AppDispatch): Promise<void> {
  try {
    const sessionId = await ClearSaleService.generateSessionId(CLEAR_SALE_APP_KEY);
    dispatch(setClearSaleSessionId(sessionId));
    ClearSaleService.collectDeviceInformation(CLEAR_SALE_APP_KEY, sessionId);
  } catch {
    // Orders go without a session id.
  }
}

/** For new people, who choose an address before anything else. */
export const preloadAddressChoice = () => AddressesStack.preload();

export default function AppNavigator() {
  const dispatch = useAppDispatch();
  const inferiorColor = useAppSelector(({ nav }) => nav.containerInferiorColor);
  const userId = useAppSelector((state) => selectSignedInUsuario(state)?._id);
  const changes = useScreenChanges(({ name, params }) => dispatch(screenChange({ routeName: name, params })));
  const hasFirstScreen = useFirstScreenStands();
  const [isReady, setIsReady] = useState(false);
  useExitKey();
  useBrowserBackKey();
  useAppAddresses(isReady);

  // Runs again when a guest signs in: whether online payment is offered depends on the person.
  useEffect(() => {
    dispatch(verifyPgtoOnlineVisible());
    initClearSale(dispatch);
  }, [dispatch, userId]);

  useEffect(() => {
    dispatch(screenChange({ routeName: Routes.placeLista }));
    push.setNotificationOpenedHandler((notification) => dispatch(onNotificationOpened(notification)));
    preloadPlace();
  }, [dispatch]);

  const onReady = () => {
    changes.onReady();
    setIsReady(true);
  };

  return (
    <SafeAreaView style={styles.window}>
      <View style={styles.backdrop}>
        <View style={[styles.half, { backgroundColor: colors.brand20 }]} />
        <View style={[styles.half, { backgroundColor: inferiorColor }]} />
      </View>
      {/* The view around keeps clear of notches and bars. Measured within it, the screens do not do so once more. */}
      <SafeAreaProvider>
        <ErrorBoundary>
          <NavigationContainer
            ref={navigationRef}
            linking={NO_LINKING}
            documentTitle={{ enabled: false }}
            onReady={onReady}
            onStateChange={changes.onStateChange}
            onUnhandledAction={openInItsNavigator}
          >
            {hasFirstScreen && <EggComponents />}
            <RootStack />
          </NavigationContainer>
        </ErrorBoundary>
      </SafeAreaProvider>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.brand20 },
  backdrop: StyleSheet.absoluteFill,
  half: { flex: 1 },
});
