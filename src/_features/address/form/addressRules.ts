import { removeNoNumeric } from '@/helpers';
import type { DeliveryAddress, Municipio, PlaceAddressType } from '@/records';
import { ENUM_PLACE_ADDRESS_TYPE } from '../card/addressTypes';
import { WITHOUT_NUMBER_TEXT } from '../helpers/addressTexts';
import type { AddressFormValues } from '../helpers/validation';

/** What is known so far: a saved address, or what the maps service says about a place. */
export type KnownAddress = Partial<DeliveryAddress>;
export type FormValues = AddressFormValues & {
  complement: string;
  placeAddressType: PlaceAddressType;
  alias: string;
};
type Position = Pick<DeliveryAddress, 'latitudeLongitude' | 'addressType'>;

const isWithoutNumber = ({ numero }: KnownAddress) => numero?.toUpperCase() === WITHOUT_NUMBER_TEXT;

export const initialValues = (address: KnownAddress): FormValues => ({
  street: address.logradouro ?? '',
  neighborhood: address.bairro ?? '',
  postalCode: address.cep ?? '',
  addressNumber: (!isWithoutNumber(address) && address.numero) || '',
  isWithoutNumber: isWithoutNumber(address),
  complement: address.complemento ?? '',
  referencePoint: address.referencia ?? '',
  placeAddressType: address.tipoLocal ?? ENUM_PLACE_ADDRESS_TYPE.HOME,
  alias: address.alias ?? '',
});

/** Maps often know only the first digits, which the person then completes. */
export const hasWholePostalCode = ({ cep = '' }: KnownAddress): boolean => removeNoNumeric(cep).length === 8;

const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .trim()
    .toLowerCase();

/** The city's own name for a neighbourhood: the same one, else the first that contains it. Empty when there is none. */
export function matchNeighborhood(typed: string, bairros: string[] = []): string {
  if (!plain(typed)) return '';
  const same = bairros.find((bairro) => plain(bairro) === plain(typed));
  return same ?? bairros.find((bairro) => plain(bairro).includes(plain(typed))) ?? '';
}

/** The known position, if it is complete and the street and number that it belongs to are unchanged. */
export function keptPosition(address: KnownAddress, { street, addressNumber }: FormValues): Position | null {
  const { latitudeLongitude, addressType, logradouro, numero } = address;
  const isPlaced = [latitudeLongitude?.latitude, latitudeLongitude?.longitude].every((one) => typeof one === 'number');
  return latitudeLongitude && isPlaced && addressType && street === logradouro && addressNumber === numero
    ? { latitudeLongitude, addressType }
    : null;
}

/** After this a field with nothing but blanks counts as empty. */
export const trimmed = (values: FormValues): FormValues =>
  Object.fromEntries(
    Object.entries(values).map(([field, value]) => [field, typeof value === 'string' ? value.trim() : value]),
  ) as FormValues;

export const numberText = ({ isWithoutNumber, addressNumber }: FormValues): string =>
  isWithoutNumber ? WITHOUT_NUMBER_TEXT : addressNumber;

/** The known address with everything that the form holds. */
export function editedAddress(
  { alias: _, ...address }: KnownAddress,
  values: FormValues,
  { _id, nome, uf }: Municipio,
  position: Position,
): DeliveryAddress {
  return {
    ...address,
    ...(values.alias && { alias: values.alias }),
    ...position,
    cep: hasWholePostalCode(address) ? removeNoNumeric(address.cep) : values.postalCode,
    tipoLocal: values.placeAddressType,
    complemento: values.complement,
    referencia: values.referencePoint,
    bairro: values.neighborhood,
    logradouro: values.street,
    numero: numberText(values),
    municipioId: _id,
    municipio: { _id, nome, uf },
  };
}
