// Like `npm start`, but builds again on every save and reloads the page.
import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { buildWeb } from './web.mjs';

buildWeb();
await import('../sandbox/run.ts');

let isBuilding = false;
let isStale = false;

/** The marketplace runs on meanwhile, with its data, and the person stays signed in. */
function rebuild() {
  if (isBuilding) {
    isStale = true;
    return;
  }
  isBuilding = true;
  spawn(process.execPath, ['scripts/web.mjs'], { stdio: 'inherit' }).on('exit', () => {
    isBuilding = false;
    if (!isStale) return;
    isStale = false;
    rebuild();
  });
}

let timer;
for (const folder of ['src', 'packages']) {
  watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(rebuild, 150);
  });
}
