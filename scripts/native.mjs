// Generates a phone's native project, unless the one that is there was made of the same flavour, version, keys and plugins.
// `expo run` would keep any, and build it with the new settings inside.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createProjectHashAsync, SourceSkips } from 'expo/fingerprint';

const platform = process.argv[2];
const stamp = `${platform}/.sources`;

/** Files that only a plugin reads, so that the toolkit doesn't count them. */
const readByPlugins = ['src/assets/ic_stat_onesignal_default.png', process.env.UPDATES_CERTIFICATE].filter(Boolean);

const now = await createProjectHashAsync(process.cwd(), {
  platforms: [platform],
  // By default the version and the build number would not count.
  sourceSkips: SourceSkips.None,
  extraSources: readByPlugins.map((id) => ({ type: 'contents', id, contents: readFileSync(id), reasons: ['plugin'] })),
});
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== now) {
  const args = ['node_modules/expo/bin/cli', 'prebuild', '--platform', platform];
  const { status } = spawnSync(process.execPath, args, { stdio: 'inherit' });
  if (status !== 0) process.exit(1);
  writeFileSync(stamp, now);
}
