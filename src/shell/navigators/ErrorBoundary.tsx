import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GeneralError, Text } from '@/_components';
import { colors, normalizeWidPx } from '@/config/theme';
import { restartApp } from '@/platform/restart';
import { store } from '@/store';
import { sendError } from '@/store/actions/errorActions';

/** A screen that fails while it is drawn takes down the navigator, not the app: the person can start it afresh. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasError: boolean }> {
  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    const routeName = store.getState().nav.screenAtual?.routeName;
    const report = `
      ----- APP CRASH -----
      error: ${error.message}
      routeName: ${routeName}
      \ncomponentStack: ${componentStack}
    `;
    store.dispatch(sendError(report, 73));
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    return (
      <View style={styles.screen}>
        <SafeAreaView edges={['top']} style={styles.bar}>
          <Text look="title" color="white">
            Página parou de funcionar
          </Text>
        </SafeAreaView>
        <GeneralError buttonText="recarregar aplicação" onButtonPress={restartApp} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  bar: { padding: normalizeWidPx(16), alignItems: 'center', backgroundColor: colors.newBrand },
});
