import { useEffect, useEffectEvent, useState } from 'react';
import type { DeliveryAddress, Municipio } from '@/records';
import { useAppDispatch } from '@/store';
import { showGeneralErrorModal } from '@/store/actions/noticeActions';
import { type AddressFormErrors, validateAddressForm } from '../helpers/validation';
import { useGetAddressLatLong } from '../queries/maps';
import {
  editedAddress,
  type FormValues,
  initialValues,
  type KnownAddress,
  keptPosition,
  matchNeighborhood,
  numberText,
  trimmed,
} from './addressRules';

/** What is typed, and what is wrong with it. */
export function useFormValues(address: KnownAddress, city: Municipio | undefined) {
  const [values, setValues] = useState(() => initialValues(address));
  const [errors, setErrors] = useState<AddressFormErrors>({});

  // Only neighbourhoods that the city lists can be chosen, so the address's own is replaced by the one that matches it.
  // Where the city lists none, it stays.
  const updateAddressWithCityInfo = useEffectEvent(({ bairros }: Municipio) => {
    if (bairros?.length) setValues({ ...values, neighborhood: matchNeighborhood(values.neighborhood, bairros) });
  });
  useEffect(() => {
    if (city) updateAddressWithCityInfo(city);
  }, [city]);

  const onFieldChange = <Field extends keyof FormValues>(field: Field, value: FormValues[Field]) => {
    setValues((current) => ({ ...current, [field]: value }));
    setErrors((current) => ({ ...current, [field]: undefined }));
  };

  const toggleIsWithoutNumber = () =>
    setValues(({ isWithoutNumber, addressNumber, ...others }) => ({
      ...others,
      isWithoutNumber: !isWithoutNumber,
      addressNumber: isWithoutNumber ? addressNumber : '',
    }));

  /** The values to go on with, or null while fields are missing. */
  const check = (): FormValues | null => {
    const filled = trimmed(values);
    const found = validateAddressForm(filled);
    setErrors(found);
    return Object.keys(found).length === 0 ? filled : null;
  };

  return { values, errors, onFieldChange, toggleIsWithoutNumber, check };
}

/** Completes the address with its place on the map, which is asked for when the known one can't be kept. */
export function useAddressLocation(address: KnownAddress, onLocated: (address: DeliveryAddress) => void) {
  const dispatch = useAppDispatch();
  const { mutate, isPending: isLocating } = useGetAddressLatLong();

  const locate = (values: FormValues, city: Municipio) => {
    const kept = keptPosition(address, values);
    if (kept) {
      onLocated(editedAddress(address, values, city, kept));
      return;
    }
    const typed = {
      addressNumber: numberText(values),
      city: city.nome,
      neighborhood: values.neighborhood,
      postalCode: values.postalCode,
      state: city.uf,
      street: values.street,
    };
    mutate(typed, {
      onSuccess({ center: [longitude, latitude], place_type: [addressType] }) {
        const position = { latitudeLongitude: { latitude, longitude }, addressType };
        onLocated(editedAddress(address, values, city, position));
      },
      onError() {
        dispatch(showGeneralErrorModal('Um erro inesperado ocorreu, por favor, tente novamente mais tarde.'));
      },
    });
  };
  return { locate, isLocating };
}
