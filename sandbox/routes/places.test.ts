/*
 * Checks the lists, tags, favourites, first-order offers and opening hours of the places. All
 * tests share one sandbox, so one that writes must restore what it changed or keep to a person
 * whom the others do not use. Most go through HTTP by way of `get`, while the opening-hours test
 * calls the schedule functions directly, because it has to choose the time itself.
 */
import type { ApiResponse } from '../../src/records/common';
import type {
  AppCategory,
  Banner,
  PlaceListPage,
  PlaceOpeningDay,
  PlaceRecord,
  WorkSchedules,
} from '../../src/records/place';
import { openingDays, workSchedules } from '../data/schedules.ts';
import type { StoredPlace } from '../data/town.ts';
import { idOf } from '../server/ids.ts';
import { type Sandbox, startSandbox } from '../server/index.ts';
import { HOUR, localDayStart, localTime } from '../server/time.ts';
import { askAs } from '../testing.ts';

let sandbox: Sandbox;
// Started once for the whole file, so changes made by one test are still there for the next.
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

const [SALVADOR, FEIRA, ILHEUS] = [1, 2, 3].map((number) => idOf('c1', number));
const get = async <Body>(path: string, person = '0001') => (await askAs<Body>(sandbox, person, 'GET', path)).body;
/**
 * `rest` is appended to the query as it stands, so it must begin with `&`. The page size is fixed
 * at 21, which the offsets in the tests rely on.
 */
const byCategory = (city = SALVADOR, offset = 0, rest = '') =>
  get<PlaceListPage>(`/api/places/app/pagined-tag-categoria?municipioId=${city}&limit=21&offset=${offset}${rest}`);
/**
 * The limit of 100 is meant to fit a tag's places on one page, though the tests read only
 * `totalCount`.
 */
const byTag = (tag: string, city = SALVADOR) =>
  get<PlaceListPage>(`/api/places/app/pagined-tag-busca-v2?municipioId=${city}&limit=100&offset=0&tagBusca=${tag}`);

test('the home list ends with a short page, and totals count the whole list', async () => {
  // 47 places in pages of 21 give 21, 21 and 5, and an offset past the end gives an empty page
  // with the same total.
  const pages = await Promise.all([0, 21, 42, 63].map((offset) => byCategory(SALVADOR, offset)));
  expect(pages.map(({ data, totalCount }) => [data.length, totalCount])).toEqual([
    [21, 47],
    [21, 47],
    [5, 47],
    [0, 47],
  ]);
  // The page lengths alone would also fit a list with repeats; 47 distinct ids show that no place
  // is repeated or skipped.
  expect(new Set(pages.flatMap(({ data }) => data.map(({ _id }) => _id))).size).toBe(47);
  expect((await byCategory(ILHEUS)).totalCount).toBe(0);
});

test('a place that moved down between two pages comes twice', async () => {
  const [first, second] = await Promise.all([byCategory(FEIRA), byCategory(FEIRA, 21)]);
  const ids = [...first.data, ...second.data].map(({ _id }) => _id);
  // The city has 23 places, yet the two pages bring 24 rows. One place is in both, so whoever
  // joins pages must drop duplicates by `_id`.
  expect([ids.length, new Set(ids).size, second.totalCount]).toEqual([24, 23, 23]);
});

test('every category, tag and banner leads to places', async () => {
  const categories = await get<AppCategory[]>(`/places/municipio/${SALVADOR}/categorias/app-v3?bairro=Barra`);
  expect(categories).toHaveLength(12);
  for (const { key, hyperLink } of categories) {
    // A category with a `hyperLink` is left out, as it leads by its link and not by a list of
    // places.
    if (!hyperLink)
      expect([key, (await byCategory(SALVADOR, 0, `&tagCategoria=${key}`)).totalCount]).not.toEqual([key, 0]);
  }
  const banners = await get<ApiResponse<Banner[]>>(`/api/places/app/banner-ativos-v2?municipioId=${SALVADOR}`);
  const tags = ['FIDELITY_CARD', 'SCHEDULED_DELIVERY', 'CASHBACK_ATIVO', 'FRETE_GRATIS'];
  for (const tag of [...tags, ...(banners.data ?? []).map(({ sigla }) => sigla)]) {
    // The tag stands on both sides so that a failure names the one that led nowhere.
    expect([tag, (await byTag(tag)).totalCount]).not.toEqual([tag, 0]);
  }
  expect((await byTag('PAGAMENTO_ONLINE_DISPONIVEL')).totalCount).toBeGreaterThanOrEqual(12);
  expect((await byTag('PAGAMENTO_ONLINE_DISPONIVEL', FEIRA)).totalCount).toBe(8);
  // Only the first three tags are expected to be empty in this city; the slice leaves out
  // `FRETE_GRATIS`.
  for (const tag of tags.slice(0, 3)) expect((await byTag(tag, FEIRA)).totalCount).toBe(0);
});

test('a favourite is kept for the person who chose it', async () => {
  const path = `/usuarios/favoritos/${idOf('b1', 20)}`;
  const names = async (person: string) =>
    (await get<ApiResponse<PlaceRecord[]>>(`/api/places/app/favoritos?municipioId=${SALVADOR}`, person)).data?.map(
      ({ nomeExibicao }) => nomeExibicao,
    );
  await askAs(sandbox, '0005', 'PUT', `${path}?status=true`);
  // The second person proves that the favourite belongs to the one who set it and not to the
  // place.
  expect([await names('0005'), await names('0006')]).toEqual([['Burger do Porto'], []]);
  // Removing it is part of the test and also restores the shared sandbox.
  await askAs(sandbox, '0005', 'PUT', `${path}?status=false`);
  expect(await names('0005')).toEqual([]);
});

test('a newcomer is offered a first order, a regular is not', async () => {
  const offered = async (person: number) => {
    const path = `/places/${idOf('a1', person)}/valida-place-primeiro-pedido`;
    // Must be an address of the same person: person 1 uses address 1, and person 2 uses address
    // 12.
    const content = { enderecoEntregaId: idOf('a2', person === 1 ? 1 : 10 + person) };
    const { body } = await askAs<ApiResponse<PlaceRecord[]>>(
      sandbox,
      String(person).padStart(4, '0'),
      'POST',
      path,
      content,
    );
    return body.data?.map(({ nomeExibicao, isPlaceOnPrimeiroPedido }) => [nomeExibicao, isPlaceOnPrimeiroPedido]);
  };
  // Person 2 is offered one place marked for a first order, while person 1 gets an empty list and
  // not an error.
  expect([await offered(2), await offered(1)]).toEqual([[['Sorveteria Gelo Fino', true]], []]);
});

test('at every hour of a day an open place is within its hours and has its slots ahead', () => {
  const place = (number: number) => sandbox.db.places.get(idOf('b1', number)) as StoredPlace;
  // The half hour of each of the 24 hours, counted from local midnight, which keeps every check
  // clear of the exact hour boundaries.
  const hours = Array.from({ length: 24 }, (_, hour) => localDayStart(Date.now()) + hour * HOUR + HOUR / 2);
  // Finds the day by its Portuguese name in the town's time zone, so the schedule has to spell
  // weekdays just as `Intl` does.
  const todayOf = (days: PlaceOpeningDay[], now: number) =>
    days.find(
      ({ day }) => day === new Intl.DateTimeFormat('pt-BR', { weekday: 'long', timeZone: 'America/Bahia' }).format(now),
    );

  for (const now of hours) {
    const { hour } = localTime(now);
    const [open] = todayOf(openingDays(place(1), now), now)?.schedules ?? [];
    expect(Number(open?.from.slice(0, 2))).toBeLessThanOrEqual(hour);
    // Closing at `00:00` gives 0, which is read as 24, so at 23:30 the comparison is 24 > 23.
    // Without that, a place open until midnight would seem closed all day.
    expect(Number(open?.to.slice(0, 2)) || 24).toBeGreaterThan(hour);

    const { availableDays, daysWorkSchedules, spotlightWorkSchedules = [] } = workSchedules(place(1), now);
    expect(spotlightWorkSchedules).toHaveLength(7);
    expect(availableDays).toHaveLength(3);
    // The slots grouped by day have to add up to the same seven as the flat list above.
    expect(Object.values(daysWorkSchedules ?? {}).flat()).toHaveLength(7);
    for (const { deliveryScheduleAt } of spotlightWorkSchedules) {
      // Strictly later than the moment asked about, so a slot that is just starting does not
      // count.
      expect(Date.parse(String(deliveryScheduleAt))).toBeGreaterThan(now);
    }
  }
});

test('slots are missing where none are left', async () => {
  const slots = (number: number) => get<WorkSchedules>(`/api/places/app/${idOf('b1', number)}/work-schedules`);
  expect((await slots(12)).spotlightWorkSchedules).toEqual([]);
  // The second place shows that the empty list above belongs to place 12 and is not what the route
  // gives for every place.
  expect((await slots(11)).spotlightWorkSchedules).not.toEqual([]);
});
