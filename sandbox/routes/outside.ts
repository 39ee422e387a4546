import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { gunzipSync, gzipSync } from 'node:zlib';
import { townMap } from '../data/map/features.ts';
import { bankPage, PAGES, page, walletPage } from '../outside/pages.ts';
import { drawInitials, drawOrder, orderOf } from '../outside/pictures.ts';
import { fail, json, type Reply, type Route } from '../server/router.ts';
import { payOrder } from './orderProgress.ts';

/** The services outside the marketplace: none of them looks at the app's tokens. */
const open = (method: Route['method'], path: string, handle: Route['handle']): Route => ({
  method,
  path,
  access: 'open',
  handle,
});

const typed = (type: string, body: string, cache = 'no-store'): Reply => ({
  headers: { 'content-type': `${type}; charset=utf-8`, 'cache-control': cache },
  body,
});
const html = (body: string) => typed('text/html', body);
const LASTING = 'public, max-age=86400';

const drawn = new Map<string, Promise<Buffer>>();
const MOST_DRAWN = 2000;

/** Draws and packs each once: a list asks for dozens of pictures at once, and for the same ones again. */
async function picture(address: string, headers: Record<string, string>, draw: () => Promise<string>): Promise<Reply> {
  if (drawn.size >= MOST_DRAWN) drawn.clear();
  const packed = drawn.get(address) ?? draw().then((drawing) => gzipSync(drawing));
  drawn.set(address, packed);
  const reply = { 'content-type': 'image/svg+xml; charset=utf-8', 'cache-control': LASTING };
  return /gzip/.test(headers['accept-encoding'] ?? '')
    ? { headers: { ...reply, 'content-encoding': 'gzip' }, body: await packed }
    : { headers: reply, body: gunzipSync(await packed) };
}

/** The app brings these photos along for a server that has none; drawn ones would fill a whole screen with one emoji. */
const PHOTOS = join(process.cwd(), 'src/assets/img/onboarding');

let townText = '';

export const outsideRoutes: Route[] = [
  open('GET', '/_out/bucket/:file', ({ params: { file = '' } }, db) => {
    const found = db.switchFiles.get(file.replace(/^stg-/, ''));
    if (!found) return fail(404);
    const { text, isCityList, allowAll, municipioIds, usuarioIds } = found;
    if (text !== undefined) return typed('application/json', text);
    return json(isCityList ? municipioIds : { allowAll, municipioIds, usuarioIds }, { 'cache-control': 'no-store' });
  }),
  open('GET', '/_out/cdn/*address', ({ params: { address = '' }, headers }) =>
    picture(address, headers, () => drawOrder(orderOf(address))),
  ),
  open('GET', '/_out/onboarding/:file', async ({ params: { file = '' } }) => {
    if (!/^[\w-]+\.jpeg$/.test(file)) return fail(404);
    const body = await readFile(join(PHOTOS, file)).catch(() => null);
    return body ? { headers: { 'content-type': 'image/jpeg', 'cache-control': LASTING }, body } : fail(404);
  }),
  open('GET', '/_out/avatar', ({ query, headers }) =>
    picture(JSON.stringify(query), headers, () => drawInitials(query)),
  ),
  open('GET', '/_out/map/town.json', () => {
    townText ||= JSON.stringify(townMap());
    return typed('application/json', townText, LASTING);
  }),
  open('GET', '/_out/pages/*address', ({ params: { address = '' } }) => {
    const [name = ''] = address.split('/');
    const found = Object.hasOwn(PAGES, name) ? PAGES[name] : undefined;
    return found
      ? html(page(found.title, found.sections))
      : { ...html(page('Página não encontrada', [])), status: 404 };
  }),
  open('GET', '/_out/bank', ({ query }) => html(bankPage(query.state ?? ''))),
  open('GET', '/_out/wallet/:codigo', ({ params: { codigo = '' } }, db) => {
    const order = db.orders.find((one) => one.codigo === codigo);
    return html(walletPage(codigo, order ? payOrder(db, order) : false));
  }),
  // Newer than the app, so that a person whom the marketplace tells to update finds a version to update to.
  open('GET', '/_out/store/lookup', () => json({ resultCount: 1, results: [{ version: '9.0.0', trackId: 1059001 }] })),
];
