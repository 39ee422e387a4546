import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const OUTPUT = 'dist/web';
const STAMP = join(OUTPUT, '.sources');
const SOURCES = ['src', 'packages', 'index.ts', 'app.config.ts', 'package-lock.json', 'metro.config.js', 'flavours'];

function* files(path) {
  if (!existsSync(path)) return;
  const entries = readdirSync(path, { withFileTypes: true });
  for (const entry of entries) {
    const inside = join(path, entry.name);
    if (entry.isDirectory()) yield* files(inside);
    else if (!/\.test\.tsx?$/.test(entry.name)) yield inside;
  }
}

/** What the browser build is made of, in one short text. */
function fingerprint() {
  const hash = createHash('sha256');
  for (const source of SOURCES) {
    const parts = /\.\w+$/.test(source) ? [source].filter(existsSync) : files(source);
    for (const file of parts) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex');
}

export const expo = (args, env = {}) =>
  spawnSync(process.execPath, ['node_modules/expo/bin/cli', ...args], {
    stdio: 'inherit',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', ...env },
  }).status === 0;

/** Builds the browser form when the sources changed since the last build. */
export function buildWeb() {
  const now = fingerprint();
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === now) return;
  console.log('Building the app for the browser...');
  if (!expo(['export', '-p', 'web', '--output-dir', OUTPUT])) {
    console.error('\nThe browser build failed: the lines above say where.');
    process.exit(1);
  }
  writeFileSync(STAMP, now);
}

if (process.argv[1]?.endsWith('web.mjs')) buildWeb();
