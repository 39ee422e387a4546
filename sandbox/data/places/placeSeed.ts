import type { PlaceRecord } from '../../../src/records/place';
import { idOf } from '../../server/ids.ts';
import { positionOf, STREETS } from '../map/streets.ts';
import { cdnImage } from '../pictures/index.ts';
import type { StoredPlace } from '../town.ts';

type Week = StoredPlace['serverOnly']['openingHours'];
const everyDay = (from: number, to: number): Week =>
  Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map((day) => [day, [from, to]]));

/** Usual opening hours; a closing hour after 24 lies in the night. */
export const HOURS = {
  kitchen: { ...everyDay(11, 23), 0: [11, 22] },
  evening: everyDay(17, 24),
  shop: { ...everyDay(8, 20), 0: [8, 13] },
  bakery: everyDay(6, 21),
  allDay: everyDay(7, 23),
} satisfies Record<string, Week>;

export type PlaceSeed = Partial<Omit<PlaceRecord, '_id'>> & {
  number: number;
  nomeExibicao: string;
  /** The first one decides what is sold. */
  tagsCategoria?: string[];
  /** What its pictures show. */
  sells: string;
  /** Street and house number. */
  at: [street: string, number: number];
  hours?: Week;
  serverOnly?: Partial<StoredPlace['serverOnly']>;
};

const CARDS_AND_CASH = ['DINHEIRO', 'MASTER_CREDITO', 'VISA_CREDITO', 'ELO_CREDITO', 'MASTER_DEBITO', 'VISA_DEBITO'];
const ONLINE = ['PIX_CARTEIRAS_DIGITAIS', 'GOOGLE_PAY_CARTEIRAS_DIGITAIS', 'NUPAY'];

/** A place as most are: open, delivering, and paid on delivery, or in the app as well. */
export function placeFrom(city: number, seed: PlaceSeed): StoredPlace {
  const { number, sells, at, hours = HOURS.kitchen, serverOnly, ...members } = seed;
  const [street, house] = at;
  const found = STREETS.find((one) => one.name === street && one.town.city === city);
  if (!found) throw new Error(`No street "${street}" in city ${city}`);
  const { bairro, cep, town } = found;
  const position = positionOf(found, house);
  const municipio = { _id: idOf('c1', city), nome: town.nome, uf: town.uf };
  const isPaidOnline = members.pagamentoOnlineIsAtivo ?? false;
  return {
    _id: idOf('b1', number),
    isUniqueBaseActive: false,
    hints: { layout: 'FOOD_A' },
    avatar: cdnImage('lojas', `${sells} ${number}`),
    municipioId: municipio._id,
    isAberto: true,
    aceitaPedidosFechado: false,
    tempoEntregaLabel: '40-50 min',
    tempoEntrega: '40-50 min',
    precoEntrega: 6.9,
    formasPagamento: [...(isPaidOnline ? ONLINE : []), ...CARDS_AND_CASH],
    pagamentoOnlineIsAtivo: false,
    cashbackAtivo: false,
    capa: cdnImage('capas', `${sells} ${number}`),
    pedidoMinimo: 0,
    isAtivo: true,
    isDeliveryAtivo: true,
    aceitaRetiradaPedido: true,
    isSeparatorActive: false,
    tipoProducao: 'PRODUCAO',
    isGatewayActive: isPaidOnline,
    endereco: { logradouro: street, numero: String(house), bairro, cep, municipio, municipioId: municipio._id },
    municipio,
    showInApp: { address: true },
    celular: `${city === 1 ? 71 : 75}9${81000000 + number * 7919}`,
    localizacao: { type: 'Point', coordinates: [position.longitude, position.latitude] },
    ...members,
    serverOnly: {
      searchTags: [],
      keywords: sells,
      openingHours: hours,
      deliveryFees: {},
      slotsByDay: [],
      position,
      ...serverOnly,
    },
  };
}
