// How fast the home list and a place open and scroll, each figure beside what it is held against, and how big the bundles are.
import { spawnSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.mjs';
import './build.mjs';
import { buildEmptyApp, buildReadablePhones } from './web.mjs';

const { startSandbox } = await import('../sandbox/server/index.ts');
const { rememberVisit } = await import('../e2e/visit.ts');
const { fillMarket, MARKET_CATEGORIES } = await import('../e2e/bigMarket.ts');
const { storedByVisit } = await import('../sandbox/testing.ts');

const PERSON = '0001';
const STARTS = 9;
/** Modules of the Android bundle that may run before the first place shows. */
const MODULES = 860;
const FIRST_PLACE = 'Cantina Dona Nice';
/** A text of the place's tile alone: its products, further up, bear its name too. */
const FIRST_TILE = '35-45 min • R$ 8,00';
const PLACES = 1000;
const PAGE = 21;
const DISHES = 300;
const SLOWED = 4;
/** Pixels a second: two screens, as fast as anybody can look. */
const SCROLL_SPEED = 1500;
const LONG_FRAME = 50;
/** A plain page draws so many lines when a button is pressed: about as much work as the app has, on every machine. */
const LINES = 300;
/** Only the pictures of the list's places come in this size. */
const LIST_PICTURE = 'h_120,w_120';
const MARKET_ID = 'b10000000000000000000017';
const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, locale: 'pt-BR' };

const sandbox = await startSandbox();
const browser = await chromium.launch({ executablePath: await findChromium() });

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
const print = (name, value, held) => console.log(`  ${name.padEnd(36)}${value.padStart(10)}   ${held}`);
const against = (value, aim, text) => `${text}${value <= aim ? '' : '   MISSED'}`;

/** Measures both in turn: whatever else the machine is doing then slows both of a pair. */
async function inPairs(measurePlain, measureApp) {
  const pairs = [];
  for (let pair = 0; pair < STARTS; pair++) pairs.push({ plain: await measurePlain(), app: await measureApp() });
  return pairs;
}

function compare(pairs) {
  const middle = (figure) => median(pairs.map(figure));
  return {
    plain: middle(({ plain }) => plain),
    app: middle(({ app }) => app),
    ratio: middle((pair) => pair.app / pair.plain),
  };
}

function printAgainstPlain({ plain, app, ratio }, aim, held = 'the same pictures and texts') {
  print('plain HTML page', `${Math.round(plain)} ms`, held);
  print('app', `${Math.round(app)} ms`, against(ratio, aim, `${ratio.toFixed(1)} times the plain page; aim: ${aim}`));
}

/**
 * The page itself tells how far it is. To ask it, the test tool would first run a large script of its own there, in the
 * middle of the start.
 */
const toldBy = (page, text) => page.waitForEvent('console', { predicate: (message) => message.text() === text });

const newPage = async () => (await browser.newContext(PHONE)).newPage();

async function open(address, prepare) {
  const page = await newPage();
  // When the first row has all its pictures, in milliseconds since the page was asked for.
  await page.addInitScript((listPicture) => {
    const tell = console.debug.bind(console);
    const look = () => {
      const pictures = [...document.images].filter(({ src }) => src.includes(listPicture)).slice(0, 3);
      if (pictures.length === 3 && pictures.every((one) => one.complete && one.naturalWidth)) {
        globalThis.firstRowAt = performance.now();
        tell('first row');
      } else requestAnimationFrame(look);
    };
    look();
  }, LIST_PICTURE);
  await prepare?.(page);
  const firstRow = toldBy(page, 'first row');
  await page.goto(address);
  await firstRow;
  return page;
}

const openApp = () => open(`${sandbox.url}/_app/`, (page) => rememberVisit(page, sandbox, PERSON));

/** The least that a browser needs to show what stands on the app's first screen: the same pictures and texts. */
async function servePlainPage() {
  const page = await openApp();
  await page.waitForLoadState('networkidle');
  const entries = await page.evaluate(() =>
    [...document.images].map((picture) => {
      const { width, height } = picture.getBoundingClientRect();
      return { src: picture.src, width, height, text: picture.closest('[role=button]')?.textContent ?? '' };
    }),
  );
  await page.context().close();
  const tiles = entries.map(
    ({ src, width, height, text }) => `<div><img src="${src}" width="${width}" height="${height}"><p>${text}</p></div>`,
  );
  return serve(`<style>body{display:flex;flex-wrap:wrap;font:12px sans-serif}div{width:33%}</style>${tiles.join('')}`);
}

async function serve(content) {
  const html = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">${content}`;
  const server = createServer((_request, response) => response.setHeader('content-type', 'text/html').end(html));
  await new Promise((listening) => server.listen(0, '127.0.0.1', listening));
  return server;
}

async function measureStart() {
  const plainServer = await servePlainPage();
  const timeOf = async (opening) => {
    const page = await opening();
    const time = await page.evaluate(() => globalThis.firstRowAt);
    await page.context().close();
    return time;
  };
  const pairs = await inPairs(
    () => timeOf(() => open(`http://127.0.0.1:${plainServer.address().port}/`)),
    () => timeOf(openApp),
  );
  plainServer.close();
  console.log(`\nStart, to the first row of places with its pictures (median of ${STARTS}, nothing cached)`);
  printAgainstPlain(compare(pairs), 2.6, 'the least that a browser needs');
}

function startOnPhone(folder, text, ...how) {
  const args = ['--no-warnings', 'scripts/phoneStart/measureStart.ts', folder, text, ...how];
  const { status, stdout } = spawnSync(process.execPath, args, { stdio: ['ignore', 'pipe', 'inherit'] });
  if (status !== 0) throw new Error(`The bundle in ${folder} does not start.`);
  return JSON.parse(stdout);
}

/** A phone's scripts, run by Node with stand-ins for everything native: each start in a process of its own. */
async function measurePhoneStart() {
  process.env.APP_FLAVOUR = 'production';
  const appFolder = buildReadablePhones();
  const emptyFolder = buildEmptyApp();
  // Compiled anew in each run: the engine would also use what it has compiled of older code, if that is as long.
  startOnPhone(emptyFolder, 'Pronto', 'compile');
  startOnPhone(appFolder, FIRST_TILE, 'compile');
  const pairs = await inPairs(
    () => startOnPhone(emptyFolder, 'Pronto'),
    () => startOnPhone(appFolder, FIRST_TILE),
  );
  const compared = (figure) => compare(pairs.map(({ plain, app }) => ({ plain: plain[figure], app: app[figure] })));
  const modules = compared('modules');
  const time = compared('milliseconds');
  console.log(`\nStart of the Android bundle, to the first row of places (median of ${STARTS})`);
  print('modules run, empty app', `${modules.plain}`, 'the same navigation, store and query packages');
  print('modules run, app', `${modules.app}`, against(modules.app, MODULES, `aim: ${MODULES}`));
  print('own processor time, empty app', `${Math.round(time.plain)} ms`, 'without the stand-ins for the phone');
  print(
    'own processor time, app',
    `${Math.round(time.app)} ms`,
    against(time.ratio, 3.5, `${time.ratio.toFixed(1)} times the empty app; aim: 3.5`),
  );
}

/** More places of the town, each a copy of one that is open. */
function fillTown() {
  const places = sandbox.db.places.all();
  const [{ municipioId }] = places;
  const models = places.filter((place) => place.municipioId === municipioId && place.isAberto);
  for (let number = places.filter((place) => place.municipioId === municipioId).length; number < PLACES; number++) {
    const model = models[number % models.length];
    const _id = sandbox.db.nextId('b1');
    sandbox.db.places.set(_id, { ...model, _id, nomeExibicao: `${model.nomeExibicao} ${number}` });
  }
}

async function countersOf(session, page) {
  await session.send('HeapProfiler.collectGarbage');
  const { metrics } = await session.send('Performance.getMetrics');
  const heap = metrics.find(({ name }) => name === 'JSHeapUsedSize').value;
  return { elements: await page.evaluate(() => document.querySelectorAll('*').length), heap };
}

const scrollOn = (session) =>
  session.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 600,
    yDistance: -SCROLL_SPEED * 2,
    speed: SCROLL_SPEED,
    gestureSourceType: 'mouse',
  });

const recordFrames = (page) =>
  page.evaluate(() => {
    globalThis.frames = [];
    let last = performance.now();
    const next = (now) => {
      globalThis.frames.push(now - last);
      last = now;
      requestAnimationFrame(next);
    };
    requestAnimationFrame(next);
  });

function printFrames(frames) {
  const long = (100 * frames.filter((frame) => frame > LONG_FRAME).length) / frames.length;
  print(
    `frames over ${LONG_FRAME} ms`,
    `${long.toFixed(1)} %`,
    against(long, 2, `of ${frames.length}; aim: under 2 %`),
  );
  print('slowest frame', `${Math.round(Math.max(...frames))} ms`, 'one of a smooth list takes 17 ms');
}

async function measureScroll() {
  fillTown();
  sandbox.log.clear();
  const page = await openApp();
  await page.waitForLoadState('networkidle');
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const before = await countersOf(session, page);
  const scrollThrough = async (pages) => {
    let isThere = false;
    while (!isThere) {
      isThere = sandbox.log.list({ path: '/api/places/app/pagined-tag-categoria' }).length >= pages;
      await scrollOn(session);
    }
  };

  // The marketplace hands out drawings, which cost a browser far more than photos when it first meets them: the pages
  // with places of the town's own come before the measurement, the copies repeat their pictures.
  await scrollThrough(4);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await recordFrames(page);
  // The list has ended once a page came without places.
  await scrollThrough(Math.ceil(PLACES / PAGE) + 1);
  const frames = await page.evaluate(() => globalThis.frames);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const after = await countersOf(session, page);
  await page.context().close();

  const growth = after.elements / before.elements;
  const megabytes = ({ heap }) => `${(heap / 1e6).toFixed(1)} MB`;
  console.log(`\nScroll through ${PLACES} places, the processor slowed ${SLOWED} times`);
  printFrames(frames);
  print('elements at the end', `${after.elements}`, against(growth, 1.1, `${before.elements} after the first page`));
  print('memory at the end', megabytes(after), `${megabytes(before)} after the first page`);
}

/** Places to open, each with a heading that is there once its page is. */
const CANTINA = { name: `${FIRST_PLACE} 35-45`, heading: 'CATEGORIAS', rate: 1, aim: 4 };
const MARKET = { name: 'Mercado Maré Cheia 60-80', heading: 'Promoção', rate: SLOWED, aim: 4 };
const pressPlace = (page, { name }) => page.getByRole('button', { name }).click();

/** The home, with nothing left to load. */
async function openQuietHome() {
  const page = await openApp();
  await page.waitForLoadState('networkidle');
  return page;
}

const addressesOf = (page) => page.evaluate(() => [...document.images].map(({ src }) => src));

/** The pictures on show in their sizes, but for those that were seen before, and the page's texts. */
async function readScreen(page, seen = []) {
  const pictures = await page.evaluate((known) => {
    // What lies wholly under the bars at the lower edge is not seen.
    const isInSight = (picture) => {
      const { top, left, right, width } = picture.getBoundingClientRect();
      if (width === 0 || top >= innerHeight || left >= innerWidth) return false;
      const middle = (Math.max(left, 0) + Math.min(right, innerWidth)) / 2;
      const tile = picture.closest('[role=button]') ?? picture.parentElement.parentElement;
      return tile.contains(document.elementFromPoint(middle, Math.max(top, 0) + 2));
    };
    return [...document.images].flatMap((picture) => {
      const { width, height } = picture.getBoundingClientRect();
      return isInSight(picture) && !known.includes(picture.src) ? [{ src: picture.src, width, height }] : [];
    });
  }, seen);
  const text = await page.innerText('body');
  await page.context().close();
  return { pictures, text };
}

async function readPlaceScreen(place) {
  const page = await openQuietHome();
  const seen = await addressesOf(page);
  await pressPlace(page, place);
  await page.getByRole('heading', { name: place.heading }).waitFor();
  await page.waitForLoadState('networkidle');
  return readScreen(page, seen);
}

const servePictures = ({ pictures, text }, head = '') =>
  serve(
    `${head}${pictures.map(({ src, width, height }) => `<img src="${src}" width="${width}" height="${height}">`).join('')}<pre>${text}</pre>`,
  );

/** Has a page say in its title how long the last of these pictures took to load, from when the page was asked for. */
const tellTime = (pictures) => `<script>{
  const missing = new Set(${JSON.stringify(pictures.map(({ src }) => src))});
  const strike = ({ target }) => {
    if (!missing.delete(target.src) || missing.size > 0) return;
    const time = performance.now();
    setTimeout(() => { document.title = time + ' ms'; }, 500);
  };
  document.addEventListener('load', strike, true);
}</script>`;

/**
 * Opens the page in a tab that the test tool does not watch. In a watched one the browser takes time to note which line
 * of a script has sent each request.
 */
async function readTime(browserSession, url) {
  const { browserContextId } = await browserSession.send('Target.createBrowserContext');
  const { targetId } = await browserSession.send('Target.createTarget', { url, browserContextId, ...PHONE.viewport });
  const giveUpAt = Date.now() + 30_000;
  let time;
  while (!time) {
    if (Date.now() > giveUpAt) throw new Error(`The pictures of ${url} do not load.`);
    await new Promise((resume) => setTimeout(resume, 50));
    const { targetInfos } = await browserSession.send('Target.getTargets');
    time = /^([\d.]+) ms$/.exec(targetInfos.find((one) => one.targetId === targetId).title)?.[1];
  }
  await browserSession.send('Target.disposeBrowserContext', { browserContextId });
  return Number(time);
}

async function measureHome() {
  const screen = await readScreen(await openQuietHome());
  const tell = tellTime(screen.pictures);
  const plainServer = await servePictures(screen, tell);
  const appPage = await (await fetch(`${sandbox.url}/_app/`)).text();
  const visit = JSON.stringify(Object.entries(storedByVisit(sandbox, PERSON)));
  const signIn = `<script>for (const [key, value] of ${visit}) localStorage.setItem(key, value);</script>`;
  const body = appPage.replace('<head>', `<head>${signIn}${tell}`);
  const rule = sandbox.rules.add({ path: '/start', times: 0, body, headers: { 'content-type': 'text/html' } });
  const browserSession = await browser.newBrowserCDPSession();
  const pairs = await inPairs(
    () => readTime(browserSession, `http://127.0.0.1:${plainServer.address().port}/`),
    () => readTime(browserSession, `${sandbox.url}/start`),
  );
  plainServer.close();
  sandbox.rules.remove(rule);
  console.log(`\nStart, to the first screen with all its pictures (median of ${STARTS}, nothing cached)`);
  printAgainstPlain(compare(pairs), 4);
}

/** From the press on a place until the last of these pictures has loaded, in milliseconds. */
async function timePress(place, sources) {
  const page = await openQuietHome();
  await slowDown(page, place.rate);
  await page.evaluate((wanted) => {
    const missing = new Set(wanted);
    const begin = () => {
      const pressedAt = performance.now();
      const strike = ({ target }) => {
        if (missing.delete(target.src) && missing.size === 0) globalThis.standsAfter = performance.now() - pressedAt;
      };
      document.addEventListener('load', strike, true);
    };
    addEventListener('click', begin, { capture: true, once: true });
  }, sources);
  await pressPlace(page, place);
  const time = await page.waitForFunction(() => globalThis.standsAfter).then((handle) => handle.jsonValue());
  await page.context().close();
  return time;
}

const slowDown = async (page, rate) =>
  (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate });

async function timePlainPage(address, rate) {
  const page = await newPage();
  await slowDown(page, rate);
  await page.goto(address);
  const time = await page.evaluate(() => performance.getEntriesByType('navigation')[0].loadEventStart);
  await page.context().close();
  return time;
}

async function measurePlace(place) {
  const screen = await readPlaceScreen(place);
  const plainServer = await servePictures(screen);
  const sources = screen.pictures.map(({ src }) => src);
  const pairs = await inPairs(
    () => timePlainPage(`http://127.0.0.1:${plainServer.address().port}/`, place.rate),
    () => timePress(place, sources),
  );
  plainServer.close();
  const slowed = place.rate > 1 ? `, the processor slowed ${place.rate} times` : '';
  console.log(
    `\nFrom the press on "${place.name}" to its first screen with all pictures (median of ${STARTS})${slowed}`,
  );
  printAgainstPlain(compare(pairs), place.aim);
}

/** From the touch on that button to the next picture, as the browser itself times its events: in steps of 8 ms. */
async function timeAnswer(page, name) {
  const button = page.getByRole('button', { name });
  await button.scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  const { x, y, width, height } = await button.boundingBox();
  await slowDown(page, SLOWED);
  await page.evaluate(() => {
    const durations = [];
    const note = (list) => {
      const events = list.getEntries().filter(({ interactionId }) => interactionId);
      durations.push(...events.map(({ duration }) => duration));
      if (events.some((event) => event.name === 'click')) globalThis.answeredAfter = Math.max(...durations);
    };
    new PerformanceObserver(note).observe({ type: 'event', durationThreshold: 16 });
  });
  // Not the button's own `tap`: with that the test tool looks in the page, during the press, what lies under the finger.
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  const time = await page.waitForFunction(() => globalThis.answeredAfter).then((handle) => handle.jsonValue());
  await page.context().close();
  return time;
}

async function measureAnswer({ name }) {
  const draw = `document.body.insertAdjacentHTML('beforeend', '<p>Uma <b>linha</b></p>'.repeat(${LINES}))`;
  const plainServer = await serve(`<button onclick="${draw}">${name}</button>`);
  const openPlain = async () => {
    const page = await newPage();
    await page.goto(`http://127.0.0.1:${plainServer.address().port}/`);
    return page;
  };
  const pairs = await inPairs(
    async () => timeAnswer(await openPlain(), name),
    async () => timeAnswer(await openQuietHome(), name),
  );
  plainServer.close();
  console.log(
    `\nFrom the press on "${name}" to the next picture (median of ${STARTS}), the processor slowed ${SLOWED} times`,
  );
  printAgainstPlain(compare(pairs), 4, `draws ${LINES} lines`);
}

async function measureMenu() {
  const menu = sandbox.db.products.all().filter(({ status }) => status === 'ATIVO');
  const body = Array.from({ length: DISHES }, (_, number) => {
    // Pictures that were seen before, as in the list of places.
    const model = menu[number % 20];
    return { ...model, _id: `${model._id}-${number}`, nome: `${model.nome} ${number + 1}` };
  });
  const rule = sandbox.rules.add({ path: '/produtos/place/*/categoria/*', times: 0, body });
  const page = await openQuietHome();
  await pressPlace(page, CANTINA);
  await page.getByRole('button', { name: 'Saladas', exact: true }).click();
  const session = await page.context().newCDPSession(page);
  await scrollOn(session);
  await page.waitForLoadState('networkidle');
  await slowDown(page, SLOWED);
  await recordFrames(page);
  while (!(await page.getByText(new RegExp(` ${DISHES}$`)).isVisible())) await scrollOn(session);
  const frames = await page.evaluate(() => globalThis.frames);
  await page.context().close();
  sandbox.rules.remove(rule);
  console.log(`\nScroll through a category of ${DISHES} dishes, the processor slowed ${SLOWED} times`);
  printFrames(frames);
}

async function measureMarket() {
  const page = await openQuietHome();
  await pressPlace(page, MARKET);
  await page.getByRole('heading', { name: MARKET.heading }).waitFor();
  const session = await page.context().newCDPSession(page);
  // Past the market's own goods, whose pictures the others repeat, and back to the top.
  for (let screens = 0; screens < 4; screens++) await scrollOn(session);
  await page.getByRole('tab', { name: 'promoção' }).click();
  await page.waitForLoadState('networkidle');
  await slowDown(page, SLOWED);
  await recordFrames(page);
  const last = page.getByRole('heading', { name: `Corredor ${MARKET_CATEGORIES}` });
  while (!(await last.isVisible())) await scrollOn(session);
  const frames = await page.evaluate(() => globalThis.frames);
  await page.context().close();
  console.log(`\nScroll through a market of ${MARKET_CATEGORIES} categories, the processor slowed ${SLOWED} times`);
  printFrames(frames);
}

function measureBundles() {
  console.log('\nBundles');
  for (const platform of ['web', 'android', 'ios']) {
    const folder = join('dist', platform, '_expo/static/js', platform);
    const files = readdirSync(folder).filter((file) => /\.(js|hbc)$/.test(file));
    const contents = files.map((file) => readFileSync(join(folder, file)));
    const total = (parts) => `${(parts.reduce((sum, part) => sum + part.length, 0) / 1e6).toFixed(2)} MB`;
    print(platform, total(contents), `${total(contents.map((content) => gzipSync(content)))} compressed`);
  }
}

await measureStart();
await measureHome();
await measurePhoneStart();
await measureAnswer(CANTINA);
await measurePlace(CANTINA);
await measureMenu();
fillMarket(sandbox, MARKET_ID);
await measurePlace(MARKET);
await measureMarket();
await measureScroll();
measureBundles();
await browser.close();
await sandbox.close();
