import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoaderFinalizingCreditCard } from '@/_components';
import { Window } from '@/platform/window';
import { useAppSelector } from '@/store';
import type { NotificationState } from '@/store/slices/notification';
import { LoaderFinalizingCart } from './LoaderFinalizingCart';
import { LoaderFinalizingDigitalWallet } from './LoaderFinalizingDigitalWallet';

const VIEWS: Record<Exclude<NotificationState['finalizingScreen'], ''>, () => ReactElement> = {
  FINALIZACAO_CARRINHO: () => <LoaderFinalizingCart />,
  FINALIZACAO_CARRINHO_WITH_DIGITAL_WALLET_PAYMENT: () => <LoaderFinalizingDigitalWallet />,
  PASSANDO_CARTAO: () => <LoaderFinalizingCreditCard />,
};

/** These views say little: all of it is the window's name, which changes with it. */
const CONTENT = 'finalizing-view';

/**
 * Shows how far an order is that is being sent. The whole app has one such view, since several carts may be open: it
 * outlives the cart, which the order takes with it, and no back key closes it.
 */
export function FinalizingViews() {
  const finalizingScreen = useAppSelector(({ notification }) => notification.finalizingScreen);
  if (!finalizingScreen) return null;
  return (
    <Window
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible
      animationType="fade"
      aria-labelledby={CONTENT}
    >
      <View id={CONTENT} accessibilityLiveRegion="polite" style={styles.fill}>
        {VIEWS[finalizingScreen]()}
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
