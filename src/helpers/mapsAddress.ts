import type { MapComponent, MapResult, ParsedPlaceAddress } from '@/records';

type Source = [field: keyof ParsedPlaceAddress, name: 'long_name' | 'short_name'];

/** Which field the first type of a component feeds. */
const SOURCES: Record<string, Source> = {
  locality: ['municipio', 'long_name'],
  administrative_area_level_2: ['municipio', 'long_name'],
  administrative_area_level_1: ['uf', 'short_name'],
  postal_code: ['cep', 'long_name'],
  street_number: ['numero', 'short_name'],
  route: ['logradouro', 'short_name'],
  sublocality_level_1: ['bairro', 'long_name'],
  political: ['bairro', 'long_name'],
};

export const removeBrasilName = (text: string | null | undefined): string => text?.replace(/, Brasil$/i, '') ?? '';

/** Reads what the maps service knows about a place into an address. */
export function getAddresElementsFromGooglePlaceDetails(result: MapResult): ParsedPlaceAddress {
  const isEstablishment = result.types.includes('establishment');
  const address: ParsedPlaceAddress = {
    municipio: '',
    uf: '',
    cep: '',
    numero: '',
    logradouro: '',
    bairro: '',
    referencia: (isEstablishment && result.name) || '',
    enderecoLabel: removeBrasilName(result.formatted_address),
  };
  for (const component of result.address_components) readComponent(component, address);
  if (isEstablishment && !address.logradouro) address.logradouro = streetOfEstablishment(address);
  return address;
}

function readComponent(component: MapComponent, address: ParsedPlaceAddress): void {
  const source = SOURCES[component.types[0] ?? ''];
  if (source) address[source[0]] = component[source[1]];
}

/** What is left of the whole address without the parts that have a field of their own. */
function streetOfEstablishment({ enderecoLabel, cep, municipio, uf, bairro }: ParsedPlaceAddress): string {
  // Without a postal code there is none to cut out, only the first comma.
  const withoutCep = cep ? enderecoLabel.replace(`, ${cep}`, '') : enderecoLabel;
  return withoutCep.replace(`, ${municipio} - ${uf}`, '').replace(bairro, '');
}
