import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { readBridgeModules } from './bridgeModules.ts';
import { readExpoModules } from './expoModules.ts';
import { readLegacyViews } from './legacyViews.ts';
import { linkedPackages } from './packages.ts';
import { readSpecs } from './specs.ts';
import type { Platform } from './types.ts';

export type { ExpoModule, NativeModule, Platform } from './types.ts';

const hasSpecs = (folder: string) => 'codegenConfig' in JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));

/** All that the native side of a build offers to the app, as the packages themselves declare it. */
export function readDeclared(platform: Platform) {
  const { toolkit, expo } = linkedPackages(platform);
  const { modules, views } = readSpecs(['node_modules/react-native', ...toolkit], platform);
  const unspecified = toolkit.filter((folder) => !hasSpecs(folder));
  return {
    modules: { ...readBridgeModules(unspecified, platform), ...modules },
    views,
    legacyViews: readLegacyViews(toolkit, platform),
    expoModules: readExpoModules(expo, platform),
  };
}

export type Declared = ReturnType<typeof readDeclared>;
