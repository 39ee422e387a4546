import { useEffect } from 'react';
import { PageWrapper } from '@/_components';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import { ADDRESSES_STACK_ROUTES } from '@/services/navigation/routes';
import { useGetPlaceIdAddressDetails } from '../queries/maps';
import { AddressForm } from './AddressForm';
import { addressToEdit } from './addressToEdit';
import { LoadFailure } from './LoadFailure';
import { useCity } from './useCity';
import { useUnservedCity } from './useUnservedCity';

/** Completes an address, whether it was saved before, found by the search or taken from the phone's position. */
export function AddressFormScreen() {
  const navigation = useScreenNavigation();
  const params = useRouteParams(ADDRESSES_STACK_ROUTES.ADDRESS_FORM);
  const { placeId = '', fallbackRoute, callbackOnChangeAddress } = params;

  const details = useGetPlaceIdAddressDetails({ placeId }, { enabled: placeId !== '', retry: false });
  const address = addressToEdit(params, details.data?.result);
  const city = useCity(address, { isAskedAnew: true });
  useUnservedCity(city.isUnserved, address);

  useEffect(() => AnalyticsAdapter.registerScreenView('EntregarOndeEnderecoScreen'), []);

  const hasFailed = placeId !== '' && (details.isError || city.hasFailed);
  // What a search found is not worth a form in a city without service; all else can be edited at once.
  const isReady = placeId === '' || Boolean(city.city);

  return (
    <PageWrapper barTitle="Edição de endereço" chevronDirection="left" loading={!hasFailed && !(address && isReady)}>
      {hasFailed ? (
        <LoadFailure onRetry={() => (details.isError ? details.refetch() : city.retry())} />
      ) : (
        address && (
          <AddressForm
            address={address}
            onSaveAddress={(editedAddress) =>
              navigation.navigate(ADDRESSES_STACK_ROUTES.CONFIRM_ADRESS, {
                editedAddress,
                fallbackRoute,
                callbackOnChangeAddress,
              })
            }
          />
        )
      )}
    </PageWrapper>
  );
}
