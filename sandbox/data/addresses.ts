import type { Id } from '../../src/records/common';
import { idOf } from '../server/ids.ts';
import { positionOf, STREETS } from './map/streets.ts';
import type { StoredAddress } from './users.ts';

/** An address on the map of one of the cities. */
export function savedAddress(
  id: number,
  usuarioId: Id,
  city: number,
  logradouro: string,
  house: number,
): StoredAddress {
  const street = STREETS.find((one) => one.name === logradouro && one.town.city === city);
  if (!street) throw new Error(`No street "${logradouro}" in city ${city}`);
  const { town, bairro, cep } = street;
  const municipio = { _id: idOf('c1', city), nome: town.nome, uf: town.uf };
  return {
    _id: idOf('a2', id),
    usuarioId,
    logradouro,
    numero: String(house),
    bairro,
    complemento: '',
    cep,
    municipioId: municipio._id,
    municipio,
    latitudeLongitude: positionOf(street, house),
    addressType: 'ROOFTOP',
  };
}

/** Every state in which older versions of the app have left an address. */
export function addressesOfAna(usuarioId: Id): StoredAddress[] {
  const asText = savedAddress(5, usuarioId, 1, 'Rua das Hortênsias', 340);
  return [
    {
      ...savedAddress(1, usuarioId, 1, 'Rua Afonso Celso', 120),
      alias: 'Minha casa',
      tipoLocal: 'CASA',
      complemento: 'Apto 302',
      referencia: 'Em frente à padaria',
    },
    {
      ...savedAddress(2, usuarioId, 1, 'Rua Leoni Ramos', 214),
      numero: 'SEM NÚMERO',
      tipoLocal: 'TRABALHO',
      addressType: 'GEOMETRIC_CENTER',
      referencia: 'Portão azul ao lado do estacionamento',
    },
    {
      ...savedAddress(3, usuarioId, 1, 'Rua Direita do Santo Antônio', 96),
      logradouro:
        'Rua Direita do Santo Antônio Além do Carmo, segunda travessa à esquerda depois do largo, vila dos ferroviários aposentados, casa de fundos com entrada pela ladeira',
      complemento: 'Casa 2',
    },
    { ...savedAddress(4, usuarioId, 1, 'Rua das Mercês', 77), tipoLocal: 'OUTRO', latitudeLongitude: undefined },
    {
      ...asText,
      tipoLocal: 'OUTRO',
      latitudeLongitude: {
        latitude: String(asText.latitudeLongitude?.latitude),
        longitude: Number(asText.latitudeLongitude?.longitude),
      },
    },
    { ...savedAddress(6, usuarioId, 3, 'Rua Jorge Amado', 61), alias: 'Casa de praia', tipoLocal: 'OUTRO' },
    { ...savedAddress(7, usuarioId, 4, 'Rua João Pessoa', 250), tipoLocal: 'OUTRO' },
  ];
}
