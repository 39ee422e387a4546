import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Icon, PageWrapper, Text } from '@/_components';
import { PaymentSvgError, PaymentSvgNupaySplash } from '@/_components/svg';
import { colors, normalizeWidPx } from '@/config/theme';
import { useScreenNavigation } from '@/services/navigation';
import { type NupayAuthPageState, useNupayAuth } from './useNupayAuth';

const PAGES: Record<NupayAuthPageState, () => ReactElement> = {
  idle: PaymentNupayAuthOpenApp,
  loading: PaymentNupayAuthLoading,
  success: PaymentNupayAuthSuccess,
  canceled: PaymentNupayAuthCanceled,
};

/** Where a person lets the app charge their bank account without asking again. */
export function NupayAuth() {
  const { pageState } = useNupayAuth();
  const Page = PAGES[pageState];
  return (
    <PageWrapper barTitle="Nubank" chevronDirection="left">
      <Page />
    </PageWrapper>
  );
}

function PaymentNupayAuthOpenApp() {
  return (
    <View style={styles.page}>
      <PaymentSvgNupaySplash />
      <Text look="small">Antes de pagar a sua compra</Text>
      <Text look="title" style={styles.centred}>
        {'Abra o app do Nubank no\nseu celular para autorizar'}
      </Text>
    </View>
  );
}

function PaymentNupayAuthLoading() {
  return (
    <View style={styles.page}>
      <Text look="title">Está quase lá!</Text>
      <Text look="small" style={styles.centred}>
        {'Estamos aguardando a finalização da\nautorização no nosso app'}
      </Text>
    </View>
  );
}

function PaymentNupayAuthSuccess() {
  return (
    <PageWithReturn>
      <View style={styles.check}>
        <Icon name="check" size={normalizeWidPx(64)} color={colors.white} />
      </View>
      <Text look="title" style={styles.centred}>
        Pagamentos em um clique com NuPay autorizados
      </Text>
    </PageWithReturn>
  );
}

function PaymentNupayAuthCanceled() {
  return (
    <PageWithReturn>
      <PaymentSvgError />
      <Text look="title" color="newBrandRed">
        Autorização cancelada
      </Text>
    </PageWithReturn>
  );
}

function PageWithReturn({ children }: { children: ReactElement[] }) {
  const navigation = useScreenNavigation();
  return (
    <>
      <View style={styles.page}>{children}</View>
      <Button textOne="voltar" onPress={navigation.goBack} style={styles.button} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalizeWidPx(16), padding: 24 },
  centred: { textAlign: 'center' },
  check: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalizeWidPx(112),
    height: normalizeWidPx(112),
    borderRadius: normalizeWidPx(56),
    backgroundColor: colors.newBrand,
  },
  button: { margin: normalizeWidPx(24) },
});
