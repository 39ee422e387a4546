// The bundles of all three platforms.
import { buildWeb, expo } from './web.mjs';

buildWeb();
for (const platform of ['android', 'ios']) {
  console.log(`Building the ${platform} bundle...`);
  if (!expo(['export', '-p', platform, '--output-dir', `dist/${platform}`])) {
    console.error(`\nThe ${platform} bundle failed: the lines above say where.`);
    process.exit(1);
  }
}
console.log('Built: dist/web, dist/android, dist/ios');
