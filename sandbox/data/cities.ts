/*
 * Makes a stored city record for each town of the map, so names and neighbourhoods come from
 * there; the center lies 400 m east and 350 m north of the town's origin.
 */
import { idOf } from '../server/ids.ts';
import { TOWNS } from './map/districts.ts';
import { toPosition } from './map/streets.ts';
import type { StoredCity } from './town.ts';

/**
 * Town 4 is listed all the same, with isServicoDisponivel false.
 */
const SERVED = [1, 2, 3];

const POSTAL_CODES: Record<number, [first: number, last: number]> = {
  1: [40000000, 42599999],
  2: [44000000, 44149999],
  3: [45650000, 45669999],
  4: [49000000, 49098999],
};

export const CITIES: StoredCity[] = TOWNS.map((town) => ({
  _id: idOf('c1', town.city),
  nome: town.nome,
  uf: town.uf,
  bairros: town.districts.map(({ bairro }) => bairro),
  isServicoDisponivel: SERVED.includes(town.city),
  serverOnly: {
    center: toPosition(town, [400, 350]),
    postalCodes: POSTAL_CODES[town.city] ?? [0, 0],
    hasShiftingList: town.city === 2,
  },
}));
