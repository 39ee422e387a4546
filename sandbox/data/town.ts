import type { Municipio } from '../../src/records/address';
import type { Id, LatitudeLongitude, Reais, RemoteSwitch } from '../../src/records/common';
import type { AppCategory, Banner, PlaceRecord } from '../../src/records/place';
import type { Database } from '../server/database.ts';
import { CITIES } from './cities.ts';
import { FEIRA_DE_SANTANA } from './places/feira.ts';
import { placeFrom } from './places/placeSeed.ts';
import { SALVADOR } from './places/salvador.ts';
import { SALVADOR_TOWN } from './places/salvadorTown.ts';
import { BANNERS, CATEGORIES, SWITCH_FILES } from './showcase.ts';

export type StoredBanner = Banner & { serverOnly: { municipioIds: Id[] } };

export type StoredCategory = AppCategory & { _id: Id };

export type StoredCity = Municipio & {
  serverOnly: {
    center: LatitudeLongitude;
    /** First and last postal code, as numbers. */
    postalCodes: [number, number];
    /** Its places are ranked anew between two requests. */
    hasShiftingList?: boolean;
  };
};

/** What delivery to one neighbourhood costs; null: nobody goes there. */
export type DeliveryFee = { precoEntrega: Reais; precoAntigo?: Reais } | null;

export type StoredPlace = PlaceRecord & {
  serverOnly: {
    /** Search tags that list the place, besides those that follow from its other members, e.g. a banner's `sigla`. */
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

/** The first page of the home list opens with places that take orders now; the closed ones stand between others. */
const SALVADOR_ORDER = [1, 8, 17, 15, 3, 7, 16, 18, 14, 2, 13, 4, 11, 5, 12, 9, 10, 6];

export function seedTown(db: Database): void {
  const keep = <Item extends { _id: string }>(collection: { set(key: string, item: Item): unknown }, items: Item[]) => {
    for (const item of structuredClone(items)) collection.set(item._id, item);
  };
  const first = SALVADOR_ORDER.flatMap((number) => SALVADOR.filter((seed) => seed.number === number));
  keep(db.cities, CITIES);
  keep(db.places, [
    ...[...first, ...SALVADOR_TOWN].map((seed) => placeFrom(1, seed)),
    ...FEIRA_DE_SANTANA.map((seed) => placeFrom(2, seed)),
  ]);
  keep(db.categories, CATEGORIES);
  keep(db.banners, BANNERS);
  keep(db.switchFiles, SWITCH_FILES);
}
