import { useEffect } from 'react';
import { Text } from '@/_components';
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
      <Text look="name" accessibilityRole="header">
        Digite o endereço para entrega
      </Text>
      <SearchAddressInput autoFocus onPredictionClick={handlePredictionClick} />
    </NewAddressPage>
  );
}
