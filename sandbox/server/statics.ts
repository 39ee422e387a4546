import { readFile } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { gzipSync } from 'node:zlib';
import { originOf } from './http.ts';
import type { Reply } from './router.ts';
import { settingsFor } from './settings.ts';

const root = process.cwd();
const APP = process.env.APP_FOLDER ?? join(root, 'dist/web');
const DESK = join(root, 'sandbox/desk');

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

/** The page finds the addresses of everything outside the app in itself, so that one build runs on any port. */
export function withSettings(page: string, request: IncomingMessage): string {
  const settings = JSON.stringify(settingsFor(originOf(request))).replaceAll('<', '\\u003c');
  return page.replace('<head>', `<head><script>globalThis.__TARVO_SETTINGS__=${settings}</script>`);
}

async function file(folder: string, path: string): Promise<{ data: Buffer; type: string } | null> {
  try {
    const full = normalize(join(folder, decodeURIComponent(path)));
    if (!full.startsWith(folder + sep)) return null;
    return { data: await readFile(full), type: TYPES[extname(full)] ?? 'application/octet-stream' };
  } catch {
    return null;
  }
}

const scripts = new Map<string, Buffer>();

/** Scripts are sent compressed, as by any web server. A changed one has another name, so each is compressed once. */
function packed(name: string, script: Buffer): Buffer {
  const known = scripts.get(name) ?? gzipSync(script);
  scripts.set(name, known);
  return known;
}

const DESK_PAGES = ['/', '/__dev'];

/** The desk at "/" and "/__dev", the app under "/_app/"; null leaves the request to the marketplace. */
export async function serveFile(path: string, request: IncomingMessage): Promise<Reply | null> {
  // The desk asks which build is out, to reload the phone when a new one is.
  if (path === '/_desk/build') {
    const build = await file(APP, '.sources');
    return { headers: { 'content-type': 'text/plain' }, body: build?.data ?? '' };
  }
  if (DESK_PAGES.includes(path) || path.startsWith('/_desk/')) {
    const found = await file(DESK, DESK_PAGES.includes(path) ? 'index.html' : path.slice('/_desk/'.length));
    return found && { headers: { 'content-type': found.type }, body: found.data };
  }
  if (path !== '/_app' && !path.startsWith('/_app/')) return null;
  const inside = path.slice('/_app'.length) || '/';
  const found = extname(inside) ? await file(APP, inside) : null;
  if (found) {
    const lasting = inside.startsWith('/_expo/') || inside.startsWith('/assets/');
    const headers = {
      'content-type': found.type,
      'cache-control': lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    if (!lasting || !inside.endsWith('.js') || !request.headers['accept-encoding']?.includes('gzip')) {
      return { headers, body: found.data };
    }
    return { headers: { ...headers, 'content-encoding': 'gzip' }, body: packed(inside, found.data) };
  }
  if (extname(inside)) return { status: 404, body: { error: 'no such file' } };
  const page = await file(APP, 'index.html');
  if (!page) {
    return {
      status: 503,
      headers: { 'content-type': 'text/plain; charset=utf-8' },
      body: 'The app is not built yet: npm start builds it.',
    };
  }
  return {
    headers: { 'content-type': TYPES['.html'] as string, 'cache-control': 'no-cache' },
    body: withSettings(page.data.toString('utf8'), request),
  };
}
