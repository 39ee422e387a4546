import { execFileSync } from 'node:child_process';
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Platform } from './types.ts';

const AUTOLINKING = 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js';

const ask = (command: string, platform: Platform) =>
  JSON.parse(
    execFileSync(process.execPath, [AUTOLINKING, command, '--platform', platform, '--json'], { encoding: 'utf8' }),
  );

/** The folders of the packages whose native code a build for that platform takes in. */
export function linkedPackages(platform: Platform): { toolkit: string[]; expo: string[] } {
  const { dependencies }: { dependencies: Record<string, { root: string }> } = ask('react-native-config', platform);
  const { modules }: { modules: { packageName: string }[] } = ask('resolve', platform);
  return {
    toolkit: Object.values(dependencies).map(({ root }) => root),
    expo: modules.map(({ packageName }) => join('node_modules', packageName)),
  };
}

const SOURCES: Record<Platform, string> = {
  android: 'android/**/*.{java,kt}',
  ios: '{ios,apple}/**/*.{swift,m,mm}',
};

/** The native code of a package, a text a file, without its comments. */
export const nativeSources = (folder: string, platform: Platform): string[] =>
  globSync(SOURCES[platform], { cwd: folder, exclude: (path) => /test/i.test(path) }).map((file) =>
    readFileSync(join(folder, file), 'utf8').replace(/^\s*(\/\/|\/?\*).*$/gm, ''),
  );
