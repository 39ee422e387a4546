import type { Id } from '../../src/records/common';
import type { PlaceRecord } from '../../src/records/place';
import type { Database } from '../server/database.ts';
import { closingTime, nextOpening } from './schedules.ts';
import type { StoredPlace } from './town.ts';
import type { StoredUser } from './users.ts';

/** Where a delivery goes; what is not known is left out. */
export type Destination = { municipioId?: Id; bairro?: string };

type DeliveryQuote = Pick<PlaceRecord, 'precoEntrega'> & { precoAntigo?: number; isDisponivel: boolean };

/** What a place charges for a delivery, and whether it goes there at all. */
export function deliveryQuote(place: StoredPlace, { municipioId, bairro }: Destination): DeliveryQuote {
  const outside = municipioId !== undefined && municipioId !== place.municipioId;
  const fee = bairro === undefined ? undefined : place.serverOnly.deliveryFees[bairro];
  if (outside || fee === null || place.hasDeliveryAllowed === false) return { isDisponivel: false };
  return { precoEntrega: place.precoEntrega, ...fee, isDisponivel: true };
}

/** Whether a person may still place the order that some places keep for newcomers. */
export const isNewcomer = (db: Database, user: StoredUser): boolean =>
  !db.orders.find((order) => order.usuarioId === user._id);

/**
 * The record of a place as the app reads it, for one person and one destination. Every reply that holds a place (a
 * product's, a cart's, an order's) sends this and never the stored one.
 */
export function placeRecord(
  db: Database,
  place: StoredPlace,
  { user, destination = {} }: { user?: StoredUser | null; destination?: Destination } = {},
): PlaceRecord {
  const { serverOnly: _, ...record } = place;
  const quote = deliveryQuote(place, destination);
  return {
    ...record,
    precoEntrega: quote.isDisponivel ? quote.precoEntrega : record.precoEntrega,
    hasDeliveryAllowed: quote.isDisponivel,
    proximoFechamento: place.isAberto ? (record.proximoFechamento ?? closingTime(place)) : '',
    proximaAbertura: place.isAberto ? '' : (record.proximaAbertura ?? nextOpening(place)),
    isFavorito: user?.serverOnly.favoritePlaceIds.includes(place._id) ?? false,
    isPlaceOnPrimeiroPedido: record.isPlaceOnPrimeiroPedido === true && !!user && isNewcomer(db, user),
  };
}
