/*
 * Answers the requests about places: paged lists by category, tag or campaign, a person's
 * favourites, one place with its hours, and the categories and banners of a city. Lists begin with
 * the stored places of one city and are narrowed by a filter; the paged ones are cut before any
 * record is built. Records depend on the caller, because the user and the query go into each of
 * them. The handlers keep no state of their own and work on the database they are given, where
 * changing a favourite writes to the stored user.
 */
import type {
  AppCategory,
  Banner,
  PlaceListPage,
  PlaceOpeningDay,
  PlaceRecord,
  WorkSchedules,
} from '../../src/records/place';
import { isPlaceInCampaign } from '../data/coupons.ts';
import { isNewcomer, placeRecord } from '../data/placeRecord.ts';
import { openingDays, workSchedules } from '../data/schedules.ts';
import type { StoredPlace } from '../data/town.ts';
import type { Database } from '../server/database.ts';
import { pageWithTotal } from '../server/paging.ts';
import { type Call, fail, json, ok, type Reply, type Route, refuse } from '../server/router.ts';
import { personRoute } from './personRoute.ts';

const NOT_FOUND = 'Estabelecimento não encontrado';

/**
 * Takes the call first and the place second, so that the result can be handed straight to `map`.
 * The whole query serves as the destination.
 */
const recordFor =
  (db: Database, { user, query }: Call) =>
  (place: StoredPlace): PlaceRecord =>
    placeRecord(db, place, { user, destination: query });

/**
 * A missing `municipioId` does not widen the list to all cities: it is compared as undefined, so a
 * place that has a city does not match.
 */
const placesOf = (db: Database, municipioId: string | undefined): StoredPlace[] =>
  db.places.where((place) => place.municipioId === municipioId);

const LOVED = 4.8;

/**
 * 'RETROSPECTIVA' is worked out from the rating instead of the stored tags: 4.8 is in, 4.7 is out,
 * and a place without a rating counts as 0.
 */
function isOfCategory({ tagsCategoria, notaAvaliacao = 0 }: StoredPlace, key: string): boolean {
  return key === 'RETROSPECTIVA' ? notaAvaliacao >= LOVED : (tagsCategoria ?? []).includes(key);
}

/**
 * Tags with a case of their own follow the place's current fields, even if `searchTags` says
 * otherwise. Other tags are looked up in `searchTags`.
 */
function hasTag(place: StoredPlace, tag: string): boolean {
  switch (tag) {
    case 'PAGAMENTO_ONLINE_DISPONIVEL':
      return place.pagamentoOnlineIsAtivo;
    case 'SCHEDULED_DELIVERY':
      return place.scheduleDelivery?.isActive === true && place.scheduleDelivery.isAvailable;
    case 'FIDELITY_CARD':
      return place.fidelityCard !== undefined;
    case 'CASHBACK_ATIVO':
      return place.cashbackAtivo;
    case 'FRETE_GRATIS':
      // Strictly zero: a place whose delivery price is undefined does not count as free.
      return place.precoEntrega === 0;
    default:
      return place.serverOnly.searchTags.includes(tag);
  }
}

function pageOfPlaces(call: Call, db: Database, places: StoredPlace[]): Reply {
  const { data, totalCount } = pageWithTotal(places, call.query);
  const page: PlaceListPage = { data: data.map(recordFor(db, call)), totalCount };
  return json(page);
}

/** A place that moves down the list between two requests comes once more on the second page. */
function homePage(call: Call, db: Database): Reply {
  // With limit=21 and offset=21 in a shifting city, `last` is the place at index 20, which already
  // closed the first page. The reply is that place followed by indexes 21 to 40, so the page still
  // holds 21 entries with one of them repeated.
  const { municipioId, offset, limit } = call.query;
  const places = placesOf(db, municipioId);
  const isShifting = db.cities.get(municipioId ?? '')?.serverOnly.hasShiftingList;
  const first = Number(limit);
  const last = places[first - 1];
  // Just the second page is altered, which is where the offset equals the limit. Without a limit
  // `first` is NaN and `last` undefined, so the ordinary page is served, as it is when the first
  // page was not full.
  if (!isShifting || !last || Number(offset) !== first) return pageOfPlaces(call, db, places);
  const data = [last, ...places.slice(first, 2 * first - 1)].map(recordFor(db, call));
  return json({ data, totalCount: places.length } satisfies PlaceListPage);
}

const lists: Route[] = [
  {
    method: 'GET',
    path: '/api/places/app/pagined-tag-categoria',
    access: 'guest',
    handle(call, db) {
      const { tagCategoria, municipioId } = call.query;
      if (!tagCategoria) return homePage(call, db);
      const places = placesOf(db, municipioId).filter((place) => isOfCategory(place, tagCategoria));
      return pageOfPlaces(call, db, places);
    },
  },
  {
    method: 'GET',
    path: '/api/places/app/pagined-tag-busca-v2',
    access: 'guest',
    handle(call, db) {
      const { tagBusca = '', municipioId } = call.query;
      return pageOfPlaces(
        call,
        db,
        placesOf(db, municipioId).filter((place) => hasTag(place, tagBusca)),
      );
    },
  },
  {
    method: 'GET',
    path: '/promotional-campaign/places/:campaignId',
    access: 'guest',
    handle(call, db) {
      const { campaignId = '' } = call.params;
      const places = placesOf(db, call.query.municipioId);
      return pageOfPlaces(
        call,
        db,
        places.filter((place) => isPlaceInCampaign(db, campaignId, place._id)),
      );
    },
  },
  personRoute('POST', '/places/:userId/valida-place-primeiro-pedido', (call, db) => {
    // The city comes from the delivery address in the body, not from the query as in the other
    // lists.
    const address = db.addresses.get(call.body?.enderecoEntregaId ?? '');
    const places = placesOf(db, address?.municipioId).filter((place) => place.isPlaceOnPrimeiroPedido);
    // Somebody who has lost the newcomer status gets an empty list, not a refusal.
    return ok(isNewcomer(db, call.user) ? places.map(recordFor(db, call)) : []);
  }),
];

const favourites: Route[] = [
  {
    method: 'GET',
    path: '/api/places/app/favoritos',
    access: 'guest',
    handle(call, db) {
      const ids = call.user?.serverOnly.favoritePlaceIds ?? [];
      // The result keeps the order of the city's places, not the order in which they were marked.
      // Favourites in other cities are left out.
      const places = placesOf(db, call.query.municipioId).filter(({ _id }) => ids.includes(_id));
      return ok(places.map(recordFor(db, call)));
    },
  },
  {
    method: 'PUT',
    path: '/usuarios/favoritos/:placeId',
    access: 'guest',
    handle({ params: { placeId = '' }, query, user }, db) {
      // A caller without an account is told to sign in, even if the place is unknown too.
      if (!user || !db.places.get(placeId)) return refuse(user ? NOT_FOUND : 'Entre na sua conta para favoritar');
      // The id is taken out first in both cases, so marking a place twice leaves one entry, at the
      // end. A status other than 'true' removes it.
      const others = user.serverOnly.favoritePlaceIds.filter((id) => id !== placeId);
      user.serverOnly.favoritePlaceIds = query.status === 'true' ? [...others, placeId] : others;
      return ok();
    },
  },
];

const onePlace: Route[] = [
  {
    method: 'GET',
    path: '/places/place-for-app/:placeId',
    access: 'guest',
    handle(call, db) {
      const place = db.places.get(call.params.placeId ?? '');
      return place ? ok(recordFor(db, call)(place)) : refuse(NOT_FOUND);
    },
  },
  {
    method: 'GET',
    path: '/places/:placeId/aberto',
    access: 'guest',
    handle({ params }, db) {
      const place = db.places.get(params.placeId ?? '');
      return place ? json(place.isAberto) : fail(404);
    },
  },
  {
    method: 'GET',
    path: '/places/:placeId/opening-hours',
    access: 'guest',
    handle({ params }, db) {
      const place = db.places.get(params.placeId ?? '');
      return place ? ok(openingDays(place) satisfies PlaceOpeningDay[]) : refuse(NOT_FOUND);
    },
  },
  {
    method: 'GET',
    path: '/api/places/app/:placeId/work-schedules',
    access: 'guest',
    handle({ params }, db) {
      const place = db.places.get(params.placeId ?? '');
      // An unknown place gives an empty object here, while the opening hours above refuse it.
      return json((place ? workSchedules(place) : {}) satisfies WorkSchedules);
    },
  },
  {
    method: 'POST',
    path: '/places/usuario-sugestao',
    access: 'guest',
    handle: ({ body }) => (body?.placeNome === 'recusar' ? fail() : ok()),
  },
];

/** Pages of this server are stored without its address, which changes with the port. */
const absolute = (link: string | undefined, origin: string) => (link?.startsWith('/') ? `${origin}${link}` : link);

const showcase: Route[] = [
  {
    method: 'GET',
    path: '/places/municipio/:cityId/categorias/app-v3',
    access: 'guest',
    handle({ params: { cityId }, origin }, db) {
      const places = placesOf(db, cityId);
      // A category that is a link appears as soon as the city has a place at all; one without a
      // link needs at least one place that belongs to it.
      const shown = db.categories.where(({ key, hyperLink }) =>
        hyperLink ? places.length > 0 : places.some((place) => isOfCategory(place, key)),
      );
      const categories: AppCategory[] = shown.map(({ _id, ...category }) => ({
        ...category,
        hyperLink: absolute(category.hyperLink, origin),
      }));
      return json(categories);
    },
  },
  {
    method: 'GET',
    path: '/api/places/app/banner-ativos-v2',
    access: 'guest',
    handle({ query: { municipioId = '' }, origin }, db) {
      // `serverOnly` is taken off, so the cities that a banner is meant for do not reach the
      // client.
      const banners: Banner[] = db.banners
        .where(({ serverOnly }) => serverOnly.municipioIds.includes(municipioId))
        .map(({ serverOnly: _, ...banner }) => ({ ...banner, hyperLink: absolute(banner.hyperLink, origin) }));
      return ok(banners);
    },
  },
];

export const placeRoutes: Route[] = [...lists, ...favourites, ...onePlace, ...showcase];
