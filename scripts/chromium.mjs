// Finds the Chromium that the browser tests drive, or installs one.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first is the browser without its window, which costs a busy machine a lot less. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

const onPath = () =>
  NAMES.flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder) => join(folder, name))).find(
    existsSync,
  );

async function ofPlaywright() {
  const { chromium } = await import('@playwright/test');
  return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

const run = (command, args) => spawnSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;

function byPackageManager() {
  if (!existsSync('/usr/bin/apt-get')) return;
  const root = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
  const apt = (...args) => {
    const [command, ...rest] = [...root, 'apt-get', ...args];
    run(command, rest);
  };
  apt('update', '-qq');
  // The one without a window needs files of the other.
  apt('install', '-y', '-qq', 'chromium');
  apt('install', '-y', '-qq', 'chromium-headless-shell');
}

/** The path of a Chromium; ends the program with advice when there is none to be had. */
export async function findChromium() {
  const named = process.env.CHROMIUM_PATH;
  if (named) {
    if (existsSync(named)) return named;
    console.error(`CHROMIUM_PATH names "${named}", which does not exist.`);
    process.exit(1);
  }
  const present = onPath() ?? (await ofPlaywright());
  if (present) return present;
  console.log('Installing a Chromium for the browser tests...');
  run(process.execPath, ['node_modules/@playwright/test/cli.js', 'install', 'chromium']);
  let found = await ofPlaywright();
  if (!found) {
    byPackageManager();
    found = onPath();
  }
  if (found) return found;
  console.error('No Chromium was found and none could be installed.');
  console.error('Install Chromium or Chrome, or set CHROMIUM_PATH to its program, then run npm test again.');
  process.exit(1);
}
