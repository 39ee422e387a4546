import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors, tipografy } from '@/config/theme';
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
      <Text accessibilityRole="header" style={styles.title}>
        Cadastre um novo endereço
      </Text>
      <NewAddressEntries flow={params} />
    </NewAddressPage>
  );
}

const styles = StyleSheet.create({
  title: {
    textAlign: 'center',
    color: colors.newBrand,
    fontFamily: tipografy.fontFamilies.montserratBold,
    fontSize: tipografy.sizeTitle02,
  },
});
