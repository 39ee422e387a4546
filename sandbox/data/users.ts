import type { CheckInInfo, NotificationOptIn, Usuario, UsuarioNotificationInfo } from '../../src/records/account';
import type { DeliveryAddress } from '../../src/records/address';
import type { Id } from '../../src/records/common';
import type { Database } from '../server/database.ts';

/** `serverOnly` is never sent: `usuarioRecord` gives what the app reads. */
export type StoredUser = Usuario & {
  serverOnly: {
    optIn: NotificationOptIn;
    favoritePlaceIds: Id[];
    /** Newest first. */
    searchHistory: string[];
    /** Its `uniqueId` names the device for the card questions. */
    checkIn?: CheckInInfo;
    notification?: UsuarioNotificationInfo;
    /** The number that a change was asked for. */
    requestedPhone?: string;
  };
};

/** Some older addresses lack a usable position: the app must cope with them. */
export type StoredAddress = Omit<DeliveryAddress, 'latitudeLongitude'> & {
  _id: Id;
  usuarioId: Id;
  latitudeLongitude?: { latitude: number | string; longitude: number | string };
};

/** The person as the app reads it. */
export function usuarioRecord({ serverOnly: _, ...usuario }: StoredUser): Usuario {
  return usuario;
}

/** A saved address as the app reads it, its faults included. */
export function addressRecord({ usuarioId: _, ...address }: StoredAddress): DeliveryAddress {
  return address as DeliveryAddress;
}

export const addressesOf = (db: Database, usuarioId: Id): StoredAddress[] =>
  db.addresses.where((address) => address.usuarioId === usuarioId);

export function seedUsers(_db: Database): void {}
