import { useEffect, useEffectEvent } from 'react';
import { PageWrapper } from '@/_components';
import { getAddresElementsFromGooglePlaceDetails as getAddressElements } from '@/helpers';
import type { MapResult, ParsedPlaceAddress } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { useRouteParams, useScreenNavigation } from '@/services/navigation';
import type { RouteParams } from '@/services/navigation/routeParams';
import { ADDRESSES_STACK_ROUTES, Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { setDestinoEntrega, setMunicipioDisponivel } from '@/store/actions/locationActions';
import { usePostUserLocationAnalytic } from '../queries/cities';
import { useGetPlaceIdAddressDetails } from '../queries/maps';
import { AddressForm } from './AddressForm';
import type { KnownAddress } from './addressRules';
import { useCity } from './useCity';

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
  // An address from the search opens its form only in a city with service; any other can be edited at once.
  const isReady = placeId === '' || Boolean(city.city);

  return (
    <PageWrapper
      barTitle="Edição de endereço"
      chevronDirection="left"
      loading={!hasFailed && !(address && isReady)}
      error={hasFailed}
      handleReload={() => (details.isError ? details.refetch() : city.retry())}
    >
      {address && (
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
      )}
    </PageWrapper>
  );
}

/** Leads a person in a city without service to the home, which names the city and says so. */
function useUnservedCity(isUnserved: boolean, address: KnownAddress | undefined): void {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const { mutate: recordLocation } = usePostUserLocationAnalytic();

  const onCityIsUnavailable = useEffectEvent(() => {
    const { municipio, cep = '' } = address ?? {};
    const { nome = '', uf = '' } = municipio ?? {};
    dispatch(setDestinoEntrega({}));
    dispatch(setMunicipioDisponivel(false, { nome, uf, cep }));
    recordLocation({ municipioId: '', municipioNome: nome, municipioUf: uf });
    navigation.navigate(Routes.placeLista);
  });
  useEffect(() => {
    if (isUnserved) navigation.whenOnShow(() => onCityIsUnavailable());
  }, [isUnserved]);
}

/** The city's id is made up here, until the marketplace tells the real one. */
const fromMap = ({ municipio: nome, uf, logradouro, ...elements }: ParsedPlaceAddress): KnownAddress => ({
  ...elements,
  uf,
  // What is left of a building's address may end in the dash that led to its neighbourhood.
  logradouro: logradouro.replace(/[\s-]+$/, ''),
  municipio: { nome, uf, _id: `${nome}-${uf}` },
});

/** A saved address as it is, or what the maps service knows about a place. */
function addressToEdit(
  { address, addressElements }: RouteParams['ADDRESS_FORM'],
  found: MapResult | undefined,
): KnownAddress | undefined {
  if (address) return address;
  const elements = found ? getAddressElements(found) : addressElements;
  return elements && fromMap(elements);
}
