// Types, lint, fonts, unit tests and the app in a browser. `npm test -- unit browser` runs just the named parts,
// `npm test -- unit src/helpers/money.test.ts` one file of them.
import { spawnSync } from 'node:child_process';
import { findChromium } from './chromium.mjs';
import { buildWeb } from './web.mjs';

const bin = (path, ...args) => [process.execPath, [path, ...args]];

const PARTS = {
  types: () => bin('node_modules/typescript/bin/tsc', '-p', '.'),
  lint: () => bin('node_modules/@biomejs/biome/bin/biome', 'check', '--diagnostic-level=warn', '.'),
  fonts: () => [process.execPath, ['--no-warnings', 'scripts/fonts.mjs', '--check']],
  unit: () => bin('node_modules/jest/bin/jest.js', '--ci', ...files),
  browser: async () => {
    process.env.CHROMIUM_PATH = await findChromium();
    buildWeb();
    return bin('node_modules/@playwright/test/cli.js', 'test', ...files);
  },
};

const given = process.argv.slice(2);
const named = given.filter((name) => name in PARTS);
const files = given.filter((name) => !(name in PARTS));
const chosen = named.length ? named : Object.keys(PARTS);
const failed = [];
for (const name of chosen) {
  const started = Date.now();
  const [command, args] = await PARTS[name]();
  const { status } = spawnSync(command, args, { stdio: 'inherit' });
  console.log(`${status === 0 ? 'ok' : 'FAILED'}: ${name} (${Math.round((Date.now() - started) / 1000)} s)`);
  if (status !== 0) failed.push(name);
}
console.log(`Parts: ${chosen.length - failed.length} passed, ${failed.length} failed`);
if (failed.length) {
  console.error(`Failed: ${failed.join(', ')}`);
  process.exit(1);
}
