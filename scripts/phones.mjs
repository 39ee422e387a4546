// Starts the bundles of both phones, with stand-ins for everything native, against the local marketplace.
import { buildReadablePhones } from './web.mjs';

const { readBundle } = await import('./phoneStart/bundle.ts');
const { readDeclared } = await import('./phoneStart/declared/index.ts');
const { problemsOf, VISITS } = await import('./phoneStart/visits.ts');

process.env.APP_FLAVOUR = 'production';
const folder = buildReadablePhones();
let isFailed = false;
for (const platform of ['android', 'ios']) {
  const phone = { platform, bundle: readBundle(folder, platform), declared: readDeclared(platform) };
  for (const [name, visit] of Object.entries(VISITS)) {
    const problems = await problemsOf(visit, phone);
    console.log(`${problems.length ? 'FAILED' : 'ok'}: ${platform}, ${name}`);
    for (const problem of problems) console.log(`\n${problem.replace(/^/gm, '    ')}\n`);
    if (problems.length) isFailed = true;
  }
}
process.exit(isFailed ? 1 : 0);
