// One start of an Android bundle in a process of its own: `measureStart.ts FOLDER TEXT` prints, as JSON, the modules that
// run until that text shows and the processor time that the bundle's own code takes. A phone gets its code compiled: with
// "compile" as a third word a start keeps what it has compiled, and the starts after it use that.
import { readFileSync, writeFileSync } from 'node:fs';
import { Session } from 'node:inspector/promises';
import { join } from 'node:path';
import { startSandbox } from '../../sandbox/server/index.ts';
import { storedByVisit } from '../../sandbox/testing.ts';
import { BUNDLE_NAME, readCode } from './bundle.ts';
import { readDeclared } from './declared/index.ts';
import { startApp } from './startApp.ts';

const PERSON = '0001';
const PATIENCE = 60_000;
const SAMPLE_EVERY = 200;

const [folder = '', text = '', isCompiling] = process.argv.slice(2);
const cache = join(folder, 'code.cache');

/** Notes every module that runs, before the first one does. */
const COUNTING = `globalThis.modulesRun = new Set(); {
  const define = __d;
  globalThis.__d = (factory, id, needed) =>
    define(function (...given) { modulesRun.add(id); return factory.apply(this, given); }, id, needed);
} `;

const code = readCode(folder, 'android').replace(/^__d\(/m, `${COUNTING}__d(`);
const declared = readDeclared('android');
const sandbox = await startSandbox();
const stored = new Map(Object.entries(storedByVisit(sandbox, PERSON)));

const profiler = new Session();
profiler.connect();
await profiler.post('Profiler.enable');
await profiler.post('Profiler.setSamplingInterval', { interval: SAMPLE_EVERY });
await profiler.post('Profiler.start');
const before = process.threadCpuUsage();

const { modules, processor } = await new Promise<{ modules: number; processor: number }>((done, failed) => {
  const app = startApp({
    platform: 'android',
    declared,
    stored,
    origin: sandbox.url,
    bundle: { code, cachedData: isCompiling ? undefined : readFileSync(cache), ownModules: new Map(), explain: String },
    onShow(texts) {
      if (!texts().includes(text)) return;
      const { user, system } = process.threadCpuUsage(before);
      if (isCompiling && app.script) writeFileSync(cache, app.script.createCachedData());
      done({ modules: (app.globals.modulesRun as Set<number>).size, processor: (user + system) / 1000 });
    },
  });
  // The engine would compile the code after all, and the time for that would count.
  if (app.script?.cachedDataRejected) throw new Error(`The engine refuses ${cache}.`);
  setTimeout(() => failed(new Error(`"${text}" does not show: ${[...app.problems, ...app.texts()]}`)), PATIENCE);
});

// More than half of the time goes to the stand-ins for the phone, and must not count. The profile tells which share the
// bundle's own code has. Its times are no use: a busy machine stretches them.
const { profile } = await profiler.post('Profiler.stop');
const busy = profile.nodes.filter(({ callFrame }) => callFrame.functionName !== '(idle)');
const samplesOf = (nodes: typeof busy) => nodes.reduce((sum, { hitCount = 0 }) => sum + hitCount, 0);
const own = busy.filter(({ callFrame }) => callFrame.url.endsWith(BUNDLE_NAME));
const milliseconds = (processor * samplesOf(own)) / samplesOf(busy);

console.log(JSON.stringify({ modules, milliseconds }));
process.exit(0);
