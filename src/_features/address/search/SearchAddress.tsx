import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors, tipografy } from '@/config/theme';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { NewAddressPage } from './NewAddressPage';
import { SearchAddressInput } from './SearchAddressInput';

export function SearchAddress() {
  const navigation = useScreenNavigation();
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.SEARCH_ADDRESS);

  useEffect(() => AnalyticsAdapter.registerScreenView('SearchAddressScreen'), []);

  const handlePredictionClick = (placeId: string) =>
    navigation.navigate(ADDRESSES_STACK_ROUTES.ADDRESS_FORM, { placeId, ...params });

  return (
    <NewAddressPage>
      <Text accessibilityRole="header" style={styles.title}>
        Digite o endereço para entrega
      </Text>
      <SearchAddressInput autoFocus onPredictionClick={handlePredictionClick} />
    </NewAddressPage>
  );
}

const styles = StyleSheet.create({
  title: {
    color: colors.defaultGray50,
    fontFamily: tipografy.fontFamilies.montserratSemiBold,
    fontSize: tipografy.sizeSubTitle,
  },
});
