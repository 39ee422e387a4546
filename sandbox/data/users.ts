import type {
  CheckInInfo,
  Hints,
  NotificationOptIn,
  Usuario,
  UsuarioNotificationInfo,
} from '../../src/records/account';
import type { DeliveryAddress } from '../../src/records/address';
import type { Id } from '../../src/records/common';
import type { Database } from '../server/database.ts';
import { idOf } from '../server/ids.ts';
import { plainText } from '../server/text.ts';
import { DAY, timeAt } from '../server/time.ts';
import { addressesOfAna, savedAddress } from './addresses.ts';
import { PEOPLE, type Person } from './people.ts';
import { placeRecord } from './placeRecord.ts';

/** `serverOnly` is never sent: `usuarioRecord` gives what the app reads. */
export type StoredUser = Usuario & {
  serverOnly: {
    /** What the control desk says of a seeded person. */
    about?: string;
    optIn: NotificationOptIn;
    favoritePlaceIds: Id[];
    /** Newest first. */
    searchHistory: string[];
    /** Its `uniqueId` names the device for the card questions. */
    checkIn?: CheckInInfo;
    notification?: UsuarioNotificationInfo;
    /** The new number that the person has asked for, until its code confirms it. */
    requestedPhone?: string;
    /** Whether the person says that they have rated the app in the phone's store. */
    hasRatedApp?: boolean;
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

/** What most people start with: prompts of their own would hide the one that a developer looks for. */
const QUIET: Hints = {
  appUpdate: { isAvailable: false, version: '1.59.0' },
  storeReview: { isVisible: false },
  coupon: { hasCouponAvailable: false },
  lottery: { isAvailable: false, isFloatingBannerVisible: false },
  braintree: { isActive: false, is2FaEnabled: false },
  hasSeenScheduledDelivery: true,
  hasSeenOnboardingFidelityCard: true,
  hasSeenCouponFidelityCard: true,
  isFidelityCardVisible: false,
};

/** A person as known after the first sign-in: nothing but the number. */
export function newUser(_id: Id, token: string, celular: string): StoredUser {
  return {
    _id,
    token,
    celular,
    isCientePoliticaPrivacidade: true,
    isShowBannerAnaliseScr: false,
    aceitouAnaliseScr: false,
    cashbackAtivo: true,
    isCouponActive: true,
    isNuPayAuthorized: false,
    hints: structuredClone(QUIET),
    serverOnly: {
      optIn: { notificacao: true, email: true, whatsapp: false, sms: true },
      favoritePlaceIds: [],
      searchHistory: [],
    },
  };
}

function cpfOf(number: number): string {
  const digits = [...String(318204700 + number * 1013)].map(Number);
  for (const length of [9, 10]) {
    const sum = digits.slice(0, length).reduce((total, digit, at) => total + digit * (length + 1 - at), 0);
    digits.push(((sum * 10) % 11) % 10);
  }
  return digits.join('').replace(/(\d{3})(\d{3})(\d{3})(\d{2})/, '$1.$2.$3-$4');
}

const emailOf = (nome: string): string => `${plainText(nome).replaceAll(' ', '.')}@exemplo.com`;

function userFrom({ number, about, hints, at: _, city: __, ...members }: Person): StoredUser {
  const digits = String(number).padStart(4, '0');
  const user = newUser(idOf('a1', number), `user-${digits}`, `557190000${digits}`);
  const basics = { cpf: cpfOf(number), email: members.nome && emailOf(members.nome) };
  return {
    ...user,
    ...basics,
    ...members,
    hints: { ...user.hints, ...structuredClone(hints) },
    serverOnly: { ...user.serverOnly, about },
  };
}

export function seedUsers(db: Database): void {
  for (const person of PEOPLE) {
    const user = userFrom(person);
    db.users.set(user._id, user);
    if (!person.at) continue;
    const address = savedAddress(10 + person.number, user._id, person.city ?? 1, ...person.at);
    db.addresses.set(address._id, { ...address, tipoLocal: 'CASA' });
  }
  for (const address of addressesOfAna(idOf('a1', 1))) db.addresses.set(address._id, address);

  const ana = db.users.get(idOf('a1', 1)) as StoredUser;
  ana.serverOnly.favoritePlaceIds = [1, 7, 21, 35].map((number) => idOf('b1', number));
  ana.serverOnly.searchHistory = ['moqueca', 'pizza de calabresa', 'arroz', 'açaí'];

  const place = db.places.get(idOf('b1', 1));
  const winner = db.users.get(idOf('a1', 6));
  if (place && winner) {
    Object.assign(winner.hints, {
      hasSeenCouponFidelityCard: false,
      couponFidelityCard: {
        rewardValue: 15,
        expirationDate: timeAt(db.seededAt, 20 * DAY),
        place: placeRecord(db, place),
      },
    });
  }
}
