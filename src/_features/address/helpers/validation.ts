import type { DeliveryAddress } from '@/records';

/** Whether an address says everything that a courier needs; where it lies on the map is another question. */
export function validateAddress({
  logradouro,
  numero,
  bairro,
  municipioId,
  municipio,
}: Partial<DeliveryAddress>): boolean {
  const { _id, nome, uf } = municipio ?? {};
  return [logradouro, numero, bairro, municipioId, _id, nome, uf].every(Boolean);
}

/** Some saved addresses have no coordinates, or texts in their place: older versions of the app save them so. */
export function isUsableAddress(address: Partial<DeliveryAddress>): address is DeliveryAddress {
  const { latitude, longitude } = address.latitudeLongitude ?? {};
  return typeof latitude === 'number' && typeof longitude === 'number' && validateAddress(address);
}

export type AddressFormValues = {
  street: string;
  addressNumber: string;
  isWithoutNumber: boolean;
  /** With or without its hyphen. */
  postalCode: string;
  neighborhood: string;
  referencePoint: string;
};

export type AddressFormErrors = Partial<Record<keyof AddressFormValues, string>>;

const FORGOTTEN = 'Você esqueceu de preencher aqui.';

const isPostalCodeShort = (postalCode: string) => postalCode.length < (postalCode.includes('-') ? 9 : 8);

/** What is missing or wrong, by field; empty when the form can be sent. */
export function validateAddressForm(values: AddressFormValues): AddressFormErrors {
  const errors: AddressFormErrors = {};
  if (!values.street) errors.street = FORGOTTEN;
  if (!values.addressNumber && !values.isWithoutNumber) errors.addressNumber = 'Obrigatório';
  if (!values.postalCode) errors.postalCode = FORGOTTEN;
  else if (isPostalCodeShort(values.postalCode)) errors.postalCode = 'O CEP deve possuir 8 caracteres';
  if (!values.neighborhood) errors.neighborhood = FORGOTTEN;
  if (!values.referencePoint) errors.referencePoint = 'Ajude o entregador adicionando um ponto de referência';
  return errors;
}
