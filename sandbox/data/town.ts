import type { Municipio } from '../../src/records/address';
import type { Id, LatitudeLongitude, Reais, RemoteSwitch } from '../../src/records/common';
import type { AppCategory, Banner, PlaceRecord } from '../../src/records/place';
import type { Database } from '../server/database.ts';

export type StoredBanner = Banner & { serverOnly: { municipioIds: Id[] } };

export type StoredCategory = AppCategory & { _id: Id };

export type StoredCity = Municipio & {
  serverOnly: {
    center: LatitudeLongitude;
    /** First and last postal code, as numbers. */
    postalCodes: [number, number];
  };
};

/** What delivery to one neighbourhood costs; null: nobody goes there. */
export type DeliveryFee = { precoEntrega: Reais; precoAntigo?: Reais } | null;

export type StoredPlace = PlaceRecord & {
  serverOnly: {
    /** Search tags that list the place besides those that follow from its members, e.g. a banner's `sigla`. */
    searchTags: string[];
    /** Words that find it in a search, besides its name and description. */
    keywords: string;
    /** Usual opening hours by weekday (0 = Sunday), as whole hours; absent: closed that day. */
    openingHours: Partial<Record<number, [from: number, to: number]>>;
    /** Fees of single neighbourhoods; elsewhere in the city `precoEntrega` holds. */
    deliveryFees: Record<string, DeliveryFee>;
    /** Days and number of slots of a scheduled delivery, e.g. [2, 3, 2] = 7 slots over 3 days. */
    slotsByDay: number[];
    position: LatitudeLongitude;
  };
};

/** A public switch file; `name` is without the "stg-" of test builds. */
export type StoredSwitchFile = RemoteSwitch & {
  _id: string;
  name: string;
  /** Served as the bare list of cities. */
  isCityList?: boolean;
  /** Served as it is, instead of everything else. */
  text?: string;
};

export function seedTown(_db: Database): void {}
