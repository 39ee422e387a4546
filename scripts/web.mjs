import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const SOURCES = [
  'src',
  'packages',
  'flavours',
  'plugins',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

function* files(path) {
  for (const entry of readdirSync(path, { withFileTypes: true })) {
    const inside = join(path, entry.name);
    if (entry.isDirectory()) yield* files(inside);
    else if (!/\.test\.tsx?$/.test(entry.name)) yield inside;
  }
}

/** What the builds are made of, in one short text. */
function fingerprint() {
  const hash = createHash('sha256');
  for (const source of SOURCES) {
    const parts = /\.\w+$/.test(source) ? [source] : files(source);
    for (const file of parts) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** The toolkit looks nothing up on the net. */
export const OFFLINE = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Tells what the toolkit says only where it fails: otherwise that is a list of some 200 files. */
export function expo(args, env = {}) {
  const { status, output } = spawnSync(process.execPath, ['node_modules/expo/bin/cli', ...args], {
    encoding: 'utf8',
    maxBuffer: Infinity,
    env: { ...process.env, ...OFFLINE, CI: '1', ...env },
  });
  if (status !== 0) console.error(output?.join(''));
  return status === 0;
}

/** Exports the app into a folder, unless that holds what the same sources made. */
function exportOnce(name, folder, args, env) {
  const stamp = join(folder, '.sources');
  const now = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return;
  console.log(`Building the app for ${name}...`);
  if (!expo(['export', '--output-dir', folder, ...args], env)) {
    console.error(`\nThe build for ${name} failed: the lines above say where.`);
    process.exit(1);
  }
  writeFileSync(stamp, now);
}

/** Where the browser form lies, and the page that its scripts are put into. */
export const PAGE = { APP_WEB_BASE: '/_app', EXPO_PUBLIC_FOLDER: 'src/shell/page' };

const IN_BROWSER = {
  ...PAGE,
  // An import reads a value once, since no module changes what it has exported. Following such changes would take a
  // function for each name, which a browser has to translate first: a tenth of a start.
  EXPO_UNSTABLE_LIVE_BINDINGS: 'false',
};

export const buildWeb = () => exportOnce('the browser', 'dist/web', ['-p', 'web'], IN_BROWSER);

/** The phones' bundles as text, which Node can run too. */
export function buildReadablePhones() {
  const folder = 'dist/readable';
  const args = ['-p', 'android', '-p', 'ios', '--no-bytecode', '--no-minify', '--source-maps'];
  exportOnce('phones, as text', folder, args);
  return folder;
}

/** An app of the same packages that does nothing: what this one is held against. */
export function buildEmptyApp() {
  const folder = 'dist/empty';
  const bundle = join(folder, '_expo/static/js/android/app.js');
  mkdirSync(dirname(bundle), { recursive: true });
  const options = ['--platform', 'android', '--dev', 'false', '--minify', 'false', '--bytecode', 'false'];
  const entry = ['--entry-file', 'scripts/phoneStart/emptyApp.tsx', '--bundle-output', bundle];
  if (!expo(['export:embed', ...options, ...entry])) process.exit(1);
  return folder;
}

if (process.argv[1]?.endsWith('web.mjs')) buildWeb();
