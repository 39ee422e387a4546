import { useEffect } from 'react';
import { Dimensions, StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { CLEAR_SALE_APP_KEY } from '@/config/constants';
import { device } from '@/platform/device';
import { ClearSaleService } from '@/platform/fraud';
import { nativeSplash } from '@/platform/splash';
import { QueryClientProvider, queryClient } from '@/services/cache';
import { store } from '@/store';
import { ErrorBoundary } from './navigators/ErrorBoundary';
import { Notification } from './notices/Notification';
import './offerStore';
import { App } from './root/App';
import { strayPresses } from './strayClicks';
import { useFontsReady } from './useFontsReady';

// Logging costs time on a phone; warnings and errors stay.
console.log = () => {};

const isAndroid = device.os === 'android';

function useFraudCollector() {
  useEffect(() => {
    if (!isAndroid) return;
    ClearSaleService.start(CLEAR_SALE_APP_KEY);
    return () => ClearSaleService.stop(CLEAR_SALE_APP_KEY);
  }, []);
}

/** For browsers, which tell of notches only after they have drawn. */
const WHOLE_WINDOW = {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function Start() {
  useFraudCollector();
  const areFontsReady = useFontsReady();
  useEffect(() => {
    if (areFontsReady) nativeSplash.hide();
  }, [areFontsReady]);
  // A phone takes its start picture away with the first thing that is drawn, be it an empty view.
  if (!areFontsReady) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? WHOLE_WINDOW}>
      {/* No colour is set: phones draw the app under the bar. */}
      <StatusBar barStyle="light-content" animated />
      <QueryClientProvider client={queryClient}>
        <StoreProvider store={store}>
          <View {...strayPresses} style={styles.fill}>
            <Notification />
            {/* Where the app fails as it is drawn, Android would go on showing its start picture, or an empty window. */}
            <ErrorBoundary>
              <App />
            </ErrorBoundary>
          </View>
        </StoreProvider>
      </QueryClientProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
