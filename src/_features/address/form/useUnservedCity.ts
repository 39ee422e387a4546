/*
 * Once a city turns out not to be served, clears the delivery destination, stores the city as
 * unavailable, records the location and leaves for the home.
 */
import { useEffect, useEffectEvent } from 'react';
import { navigate } from '@/services/navigation';
import { Routes } from '@/services/navigation/routes';
import { useAppDispatch } from '@/store';
import { setDestinoEntrega, setMunicipioDisponivel } from '@/store/actions/locationActions';
import { usePostUserLocationAnalytic } from '../queries/cities';
import type { KnownAddress } from './addressRules';

/** Whoever is in a city that is not served learns so at the home, which then names the city. */
export function useUnservedCity(isUnserved: boolean, address: KnownAddress | undefined): void {
  const dispatch = useAppDispatch();
  const { mutate: recordLocation } = usePostUserLocationAnalytic();

  // As an effect event it reads the latest address without being triggered by it. Were the address
  // a dependency, a new address object would record the location and navigate again.
  const onCityIsUnavailable = useEffectEvent(() => {
    const { municipio, cep = '' } = address ?? {};
    const { nome = '', uf = '' } = municipio ?? {};
    // The store is updated before the navigation, so the screen that opens can already read the
    // city from it.
    dispatch(setDestinoEntrega({}));
    dispatch(setMunicipioDisponivel(false, { nome, uf, cep }));
    recordLocation({ municipioId: '', municipioNome: nome, municipioUf: uf });
    navigate(Routes.placeLista);
  });
  useEffect(() => {
    if (isUnserved) onCityIsUnavailable();
  }, [isUnserved]);
}
