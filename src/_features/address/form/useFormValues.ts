import { useEffect, useEffectEvent, useState } from 'react';
import type { Municipio } from '@/records';
import { type AddressFormErrors, validateAddressForm } from '../helpers/validation';
import { type FormValues, initialValues, type KnownAddress, matchNeighborhood, trimmed } from './addressRules';

/** What is typed, and what is wrong with it. */
export function useFormValues(address: KnownAddress, city: Municipio | undefined) {
  const [values, setValues] = useState(() => initialValues(address));
  const [errors, setErrors] = useState<AddressFormErrors>({});

  // Only the city's own names can be chosen, however the address calls its neighbourhood.
  const updateAddressWithCityInfo = useEffectEvent(({ bairros }: Municipio) =>
    setValues({ ...values, neighborhood: matchNeighborhood(values.neighborhood, bairros) }),
  );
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
