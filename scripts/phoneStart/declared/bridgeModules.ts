import { nativeSources } from './packages.ts';
import type { NativeMethod, NativeModule, Platform } from './types.ts';

const NAMES: Record<Platform, RegExp[]> = {
  android: [/@ReactModule\(name ?= ?"(\w+)"\)/, /@ReactModule\([\s\S]*?\bNAME = "(\w+)"/],
  ios: [/RCT_EX(?:PORT|TERN)_MODULE\((\w+)/, /@implementation (?:RCT)?(\w+)[\s\S]*?RCT_EXPORT_MODULE\(\)/],
};

const METHODS: Record<Platform, RegExp> = {
  android: /@ReactMethod.*\n(?: *@.*\n)* *[\w ]*\b(\w+)\(([^)]*)\)/g,
  ios: /RCT_(?:EXPORT|EXTERN|REMAP|EXPORT_BLOCKING_SYNCHRONOUS)_METHOD\(\s*(\w+)([^{;]*)/g,
};

const PARAMETERS: Record<Platform, RegExp> = { android: /[^,]*\w[^,]*/g, ios: /:\s*\([^)]*\)/g };

/** The last parameters may stand for the promise that the caller gets. */
function methodOf(parameters: string[]): NativeMethod {
  const count = parameters.filter((parameter) => !parameter.includes('Promise')).length;
  return {
    faultOf: (args) => (args.length === count ? undefined : `it takes ${count} arguments, and got ${args.length}`),
    reply: () => (count < parameters.length ? Promise.resolve(null) : undefined),
  };
}

/** What packages without interface files offer, read from the marks in their native code. */
export function readBridgeModules(folders: string[], platform: Platform): Record<string, NativeModule> {
  const modules: Record<string, NativeModule> = {};
  for (const text of folders.flatMap((folder) => nativeSources(folder, platform))) {
    const name = NAMES[platform].map((pattern) => pattern.exec(text)?.[1]).find(Boolean);
    if (!name) continue;
    // The toolkit adds these itself.
    const module: NativeModule = { getConstants: { reply: () => ({}) }, addListener: {}, removeListeners: {} };
    for (const [, method = '', parameters = ''] of text.matchAll(METHODS[platform])) {
      module[method] = methodOf(parameters.match(PARAMETERS[platform]) ?? []);
    }
    modules[name] = module;
  }
  return modules;
}
