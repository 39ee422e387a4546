import { nativeSources } from './packages.ts';
import type { Platform } from './types.ts';

const MANAGER = /@implementation (\w+)Manager\b/;
const PROPERTY = /RCT_(?:EXPORT|REMAP)_VIEW_PROPERTY\((\w+),(?:.*,)? *(\w+)\)/g;

/** Views of the toolkit's older kind, with the types of their properties. The app draws such ones on iPhones alone. */
export function readLegacyViews(folders: string[], platform: Platform): Record<string, { NativeProps: object }> {
  if (platform === 'android') return {};
  const views: Record<string, { NativeProps: object }> = {};
  for (const text of folders.flatMap((folder) => nativeSources(folder, platform))) {
    const name = MANAGER.exec(text)?.[1];
    const properties = [...text.matchAll(PROPERTY)].map(([, property = '', type]) => [property, type]);
    if (name && properties.length) views[name] = { NativeProps: Object.fromEntries(properties) };
  }
  return views;
}
