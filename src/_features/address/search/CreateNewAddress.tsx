import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/_components';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { NewAddressEntries } from '../currentLocation/NewAddressEntries';
import { NewAddressPage } from './NewAddressPage';

export function CreateNewAddress() {
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.CREATE_NEW_ADDRESS);

  useEffect(() => AnalyticsAdapter.registerScreenView('EntregarOndeSelectionScreen'), []);

  return (
    <NewAddressPage>
      <Text look="title" accessibilityRole="header" style={styles.title}>
        Cadastre um novo endereço
      </Text>
      <NewAddressEntries flow={params} />
    </NewAddressPage>
  );
}

const styles = StyleSheet.create({
  title: {
    textAlign: 'center',
  },
});
